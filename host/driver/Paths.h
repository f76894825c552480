#pragma once

// Where this build keeps what the host program and the tests need. In one place, so that only one source
// depends on the folder that the project lies in.
namespace host::paths {

extern const char* const Resources;   // the packed game data
extern const char* const ServerData;  // the development server's answers
extern const char* const Build;       // the programs
extern const char* const Source;

}  // namespace host::paths
