#pragma once

#include <memory>

// Takes the server's changes of characters, armour and rewards over into the data store, as long as it lives.
class DataSync {
  public:
    DataSync();

  private:
    std::shared_ptr<void> owner_;
};
