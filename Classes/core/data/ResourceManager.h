#pragma once

#include <string>

#include "core/data/QVJson.h"

// Holds an encrypted JSON file.
class ResourceManager {
  public:
    virtual ~ResourceManager() = default;

    // Takes the place of the file held so far, also when the new one can't be read.
    virtual QVJson loadFile(const std::string& path);

  protected:
    QVJson document_;
};
