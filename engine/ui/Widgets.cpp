/*
 * Adds to the base widget what the standard kinds need: a label that measures its text, a picture
 * that takes the size of its frame, and controls whose value changes under a touch. The controls
 * update their value before they call Widget::touched(), so touch handlers read the new one. Each
 * copyFrom() lets the base copy first, then adds its own fields but leaves out callbacks. Its cast
 * relies on clone(), which makes the copy with the same type as the source.
 */
#include "engine/ui/Widgets.h"

#include <algorithm>
#include <cmath>

#include "engine/base/HandlerScope.h"
#include "engine/services/SpriteFrames.h"

namespace engine {
namespace {

// In UTF-8 the bytes after the first of a character have 10 as their top bits; any other byte
// starts one.
bool startsCharacter(char byte) {
    return (byte & 0xC0) != 0x80;
}

std::string firstCharacters(const std::string& text, int count) {
    std::size_t end = 0;
    for (; end < text.size(); ++end) {
        // Stops at the start of the character after the last wanted one, so no character is split:
        // "aéb" with a count of 2 ends before the b, after three bytes.
        if (startsCharacter(text[end]) && count-- == 0) break;
    }
    return text.substr(0, end);
}

}  // namespace

// --- Label ---

Label::Label(std::string text, float size) : fontSize(size) {
    setFormat(std::move(text));
}

void Label::setText(std::string text) {
    text_ = std::move(text);
    fitSize();
}

void Label::setFormat(std::string format) {
    format_ = std::move(format);
    setText(format_);
}

void Label::setFixedWidth(float width) {
    fixedWidth_ = width;
    fitSize();
}

Size Label::textSize() const {
    const float characterWidth = fontSize / 2;
    // At font size 20 and width 95 a line holds 9 characters, so 12 of them make two lines, 48
    // high. The minimum of 1 matters for a width below one character, since 0 stands for no
    // wrapping.
    const int perLine = fixedWidth_ > 0 && characterWidth > 0
                            ? std::max(1, static_cast<int>(fixedWidth_ / characterWidth))
                            : 0;
    int lines = 1, inLine = 0, longest = 0;
    for (const char byte : text_) {
        if (!startsCharacter(byte)) continue;
        // Wraps only when a further character arrives, so a text that just fills its line adds no
        // empty one, and a newline right after it counts once.
        if (byte == '\n' || (perLine && inLine == perLine)) {
            ++lines;
            inLine = 0;
        }
        if (byte != '\n') longest = std::max(longest, ++inLine);
    }
    return {fixedWidth_ > 0 ? fixedWidth_ : longest * characterWidth, lines * fontSize * 1.2f};
}

// fontSize is a plain field: changing it alone leaves the size as it is until the text or the
// fixed width is set again.
void Label::fitSize() {
    setSize(textSize());
}

void Label::copyFrom(const Widget& other) {
    Widget::copyFrom(other);
    const auto& label = static_cast<const Label&>(other);
    text_ = label.text_;
    format_ = label.format_;
    fontName = label.fontName;
    fontSize = label.fontSize;
    fixedWidth_ = label.fixedWidth_;
}

// --- ImageView ---

ImageView::ImageView(std::string frame) {
    loadFrame(std::move(frame));
}

void ImageView::loadFrame(std::string frame) {
    image_ = std::move(frame);
    // Calls the base's setSize() because the override would mark the size as given, and later
    // frames would no longer change it.
    if (!hasOwnSize_) Widget::setSize(SpriteFrames::instance().sizeOf(image_));
}

void ImageView::loadFile(std::string path) {
    image_ = std::move(path);
}

void ImageView::setSize(Size size) {
    hasOwnSize_ = true;
    Widget::setSize(size);
}

void ImageView::copyFrom(const Widget& other) {
    Widget::copyFrom(other);
    const auto& image = static_cast<const ImageView&>(other);
    image_ = image.image_;
    flipX = image.flipX;
    flipY = image.flipY;
    // Has to follow the base copy, whose setSize() call reaches the override and sets this flag in
    // the copy.
    hasOwnSize_ = image.hasOwnSize_;
}

// --- Button ---

void Button::setImages(std::string normal, std::string pressed, std::string disabled) {
    // Images left out of the call are cleared, not kept.
    normalImage = std::move(normal);
    pressedImage = std::move(pressed);
    disabledImage = std::move(disabled);
}

void Button::copyFrom(const Widget& other) {
    Widget::copyFrom(other);
    const auto& button = static_cast<const Button&>(other);
    title = button.title;
    setImages(button.normalImage, button.pressedImage, button.disabledImage);
    flipX = button.flipX;
}

// --- CheckBox ---

void CheckBox::touched(TouchEvent event, const Touch& touch) {
    // When a container takes over the drag, the box gets Cancelled and stays as it was.
    if (event == TouchEvent::Ended) selected = !selected;
    Widget::touched(event, touch);
}

void CheckBox::copyFrom(const Widget& other) {
    Widget::copyFrom(other);
    selected = static_cast<const CheckBox&>(other).selected;
}

// --- LoadingBar ---

void LoadingBar::copyFrom(const Widget& other) {
    Widget::copyFrom(other);
    const auto& bar = static_cast<const LoadingBar&>(other);
    percent = bar.percent;
    image = bar.image;
}

// --- Slider ---

void Slider::touched(TouchEvent event, const Touch& touch) {
    // Cancelled keeps the percent reached so far, and the width check prevents a division by zero.
    if (event != TouchEvent::Cancelled && size().width > 0) {
        // Touches beyond the ends count as the ends: at width 200, x = 50 gives 25 and x = -10
        // gives 0.
        const float share = std::clamp(toLocal(touch.position).x / size().width, 0.f, 1.f);
        const int percent = static_cast<int>(std::lround(share * 100));
        if (percent != percent_) {
            percent_ = percent;
            if (const auto changed = changed_) changed(*this);
        }
    }
    Widget::touched(event, touch);
}

void Slider::copyFrom(const Widget& other) {
    Widget::copyFrom(other);
    const auto& slider = static_cast<const Slider&>(other);
    percent_ = slider.percent_;
    barImage = slider.barImage;
    ballImage = slider.ballImage;
}

// --- TextField ---

void TextField::setText(std::string text) {
    text_ = std::move(text);
}

void TextField::type(const std::string& text) {
    const HandlerScope scope;
    const auto tell = [this](Event event) {
        if (const auto edited = edited_) edited(*this, event);
    };
    // The text is still the old one during Began. The handler is looked up anew for each event, so
    // one replaced on the way gets the rest.
    tell(Event::Began);
    text_ = text;
    if (numeric) std::erase_if(text_, [](char byte) { return byte < '0' || byte > '9'; });
    // Cut after the filter, so that dropped characters don't use up the length: "1a2b3" with a
    // limit of 2 becomes "12", while cutting first would leave "1".
    if (maxLength > 0) text_ = firstCharacters(text_, maxLength);
    tell(Event::Changed);
    tell(Event::Ended);
    tell(Event::Return);
}

void TextField::copyFrom(const Widget& other) {
    Widget::copyFrom(other);
    const auto& field = static_cast<const TextField&>(other);
    text_ = field.text_;
    placeholder = field.placeholder;
    background = field.background;
    maxLength = field.maxLength;
    password = field.password;
    numeric = field.numeric;
    fontSize = field.fontSize;
}

}  // namespace engine
