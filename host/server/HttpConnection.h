#pragma once

#include <optional>
#include <string>

#include "host/server/Socket.h"

namespace host {

struct HttpCall {
    std::string path;
    std::string body;
};

// One exchange on one connection: a request is read, an answer written, the connection closed.
class HttpConnection {
  public:
    explicit HttpConnection(Socket socket) : socket_(std::move(socket)) {}

    int descriptor() const { return socket_.get(); }
    bool isWriting() const { return !output_.empty(); }
    bool isClosed() const { return closed_; }

    // Takes what has arrived; the request, once it is whole. Requests that are damaged or absurdly large are
    // refused by themselves.
    std::optional<HttpCall> read();
    // `sent` is the part of the body that is really sent before the connection closes.
    void answer(int status, const std::string& body, std::size_t sent = std::string::npos);
    void write();
    void close() { closed_ = true; }

  private:
    std::optional<HttpCall> parse();

    Socket socket_;
    std::string input_, output_;
    bool asked_ = false;
    bool closed_ = false;
};

}  // namespace host
