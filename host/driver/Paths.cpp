#include "host/driver/Paths.h"

namespace host::paths {

const char* const Resources = RESOURCES_DIR;
const char* const ServerData = SERVER_DATA_DIR;
const char* const Build = BUILD_DIR;
const char* const Source = SOURCE_DIR;

}  // namespace host::paths
