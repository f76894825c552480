#pragma once

#include <memory>
#include <string>

#include "engine/ui/Widget.h"

namespace engine {

// Builds the widgets of a layout file; null (and a log line) when the file is missing or damaged. "X.json" is
// looked for as "ui/X.json" first. A file looks so:
//
//   {"panel": "root", "animations": ["Animation0"], "children": [
//     {"label": "label_title", "text": "Level %d"},
//     {"button": "btn_ok", "text": "OK", "tag": 3, "at": [320, 40], "size": [120, 50]},
//     {"list": "list_job", "children": [{"panel": "row", "children": [{"image": "icon", "image_name":
//     "a.png"}]}]}
//   ]}
//
// One key names the kind, its value the widget: panel, label, image, button, checkbox, bar, slider, field,
// scroll, list, pages. Children of a list or of pages are its rows or pages. Comments and trailing commas are
// allowed. All else may be left out:
//
//   tag, z, opacity, percent, max_length     whole numbers
//   scale, font (size)                       numbers
//   at, size, anchor, inner (of a scroll)    pairs of numbers
//   visible, enabled, touch, bright,
//   selected, password, numeric              true or false
//   color                                    [red, green, blue]
//   text, placeholder, image_name, pressed_image, disabled_image, ball_image
//   animations                               names, for the reader of the file
//
// "at" is where the anchor lies in the parent, from its lower left corner. The anchor is the lower left
// corner of panels, scrolls, lists and pages, the middle of the left edge of labels, and the centre of the
// others. Widgets without a place follow each other in rows from the top left, and a widget without a size
// fits its children and leaves a margin, so that each can be touched. A damaged widget is left out and a
// wrong value ignored, each with a log line.
std::shared_ptr<Widget> loadLayout(const std::string& file);

// Plays a named animation of a layout file. Nothing moves; the call is recorded.
void playLayoutAnimation(const std::string& file, const std::string& animation);
void stopLayoutAnimation(const std::string& file, const std::string& animation);

}  // namespace engine
