#pragma once

#include <unistd.h>

#include <utility>

namespace host {

// Owns a socket's descriptor.
class Socket {
  public:
    explicit Socket(int descriptor = -1) : descriptor_(descriptor) {}
    Socket(Socket&& other) noexcept : descriptor_(std::exchange(other.descriptor_, -1)) {}
    Socket& operator=(Socket&& other) noexcept {
        std::swap(descriptor_, other.descriptor_);
        return *this;
    }
    ~Socket() {
        if (descriptor_ >= 0) ::close(descriptor_);
    }
    int descriptor() const { return descriptor_; }
    explicit operator bool() const { return descriptor_ >= 0; }

  private:
    int descriptor_;
};

// A socket on 127.0.0.1 that doesn't block; port 0 takes any free one. None when the port is taken.
Socket bindLocal(int type, int port);
int portOf(const Socket& socket);

}  // namespace host
