#pragma once

#include <string>

namespace host {

// The resource package: a zip archive of the files in the folder's "data/", and the version that names their
// content. Both empty when there are none.
struct Package {
    std::string version;
    std::string archive;
};

Package buildPackage(const std::string& resources);

}  // namespace host
