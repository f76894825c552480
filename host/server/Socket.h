#pragma once

#include "engine/base/FileDescriptor.h"

namespace host {

using Socket = engine::FileDescriptor;

// A socket on 127.0.0.1 that doesn't block; port 0 takes any free one. None when the port is taken.
Socket bindLocal(int type, int port);
int portOf(const Socket& socket);

}  // namespace host
