#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/ui/Widget.h"

namespace engine {

// Builds the widgets of a layout file; null (and a log line) when the file is missing or damaged. A file
// looks so:
//
//   {"panel": "root", "animations": ["Animation0"], "children": [
//     {"label": "label_title", "text": "Level %d"},
//     {"button": "btn_ok", "text": "OK", "tag": 3, "at": [320, 40], "size": [120, 50]},
//     {"list": "list_job", "children": [{"panel": "row", "children": [{"image": "icon", "image_name":
//     "a.png"}]}]}
//   ]}
//
// The first key names the kind (panel, label, image, button, checkbox, bar, slider, field, scroll, list,
// pages), its value the widget. Also: anchor, z, scale, visible, enabled, touch, color, opacity, font,
// percent, selected, password, placeholder. Children of a list or of pages are its rows or pages. Widgets
// without a place are laid out one after the other, and a widget without a size fits its children, so that
// each can be touched.
std::shared_ptr<Widget> loadLayout(const std::string& file);

// Plays a named animation of a layout file. Nothing moves; the call is recorded.
void playLayoutAnimation(const std::string& file, const std::string& animation);
void stopLayoutAnimation(const std::string& file, const std::string& animation);

}  // namespace engine
