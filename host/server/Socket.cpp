#include "host/server/Socket.h"

#include <arpa/inet.h>
#include <sys/socket.h>

#include <cstdint>

namespace host {

Socket bindLocal(int type, int port) {
    Socket socket(::socket(AF_INET, type | SOCK_NONBLOCK | SOCK_CLOEXEC, 0));
    const int yes = 1;
    if (type == SOCK_STREAM) setsockopt(socket.get(), SOL_SOCKET, SO_REUSEADDR, &yes, sizeof yes);
    sockaddr_in address{};
    address.sin_family = AF_INET;
    address.sin_port = htons(static_cast<std::uint16_t>(port));
    address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
    const bool bound = bind(socket.get(), reinterpret_cast<sockaddr*>(&address), sizeof address) == 0;
    return bound ? std::move(socket) : Socket();
}

int portOf(const Socket& socket) {
    sockaddr_in address{};
    socklen_t length = sizeof address;
    const bool known = getsockname(socket.get(), reinterpret_cast<sockaddr*>(&address), &length) == 0;
    return known ? ntohs(address.sin_port) : 0;
}

}  // namespace host
