#include "host/driver/Paths.h"

namespace host::paths {

const char* const resources = RESOURCES_DIR;
const char* const serverData = SERVER_DATA_DIR;
const char* const build = BUILD_DIR;
const char* const source = SOURCE_DIR;

}  // namespace host::paths
