#pragma once

#include <map>
#include <string>

// What the server answers to a request that has no reply of its own.
struct ServerResponseInfo {
    std::string token;
    int code = 0;
};

// The pipe message that announces such an answer, by the id of the request.
extern const std::map<int, int> mapResponsePipe;
