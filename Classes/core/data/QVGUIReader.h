/*
 * Forwards a layout's path to engine::loadLayout and returns its widget unchanged.
 */
#pragma once

#include <memory>
#include <string>

#include "engine/ui/Layout.h"

struct QVGUIReader {
    static std::shared_ptr<engine::Widget> readWidgetFromJsonFile(const std::string& path) {
        return engine::loadLayout(path);
    }
};
