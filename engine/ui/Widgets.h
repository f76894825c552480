#pragma once

#include "engine/base/Format.h"
#include "engine/ui/Widget.h"

namespace engine {

// A text. Its layout text often is the format that the screen fills: that original is kept beside the text
// shown.
class Label : public Widget {
  public:
    explicit Label(std::string text = {}, float fontSize = 20);
    std::string kind() const override { return "label"; }

    const std::string& text() const { return text_; }
    void setText(std::string text);
    const std::string& format() const { return format_; }
    void setFormat(std::string format);  // also shows it
    template <class... Arguments>
    void fill(Arguments&&... arguments) {
        setText(formatText(format_, std::forward<Arguments>(arguments)...));
    }

    std::string fontName;
    float fontSize = 20;
    // Wraps at this width when it is not 0. Without drawing, a character is as wide as half the font size.
    void setFixedWidth(float width);
    Size textSize() const;

  protected:
    std::shared_ptr<Widget> newInstance() const override { return std::make_shared<Label>(); }
    void copyFrom(const Widget& other) override;

  private:
    void fitSize();
    std::string text_, format_;
    float fixedWidth_ = 0;
};

// A picture: a frame of a sprite sheet or a file.
class ImageView : public Widget {
  public:
    explicit ImageView(std::string frame = {});
    std::string kind() const override { return "image"; }
    void loadFrame(std::string frame);
    void loadFile(std::string path);
    const std::string& image() const { return image_; }
    // A picture is as large as its frame until it is given a size.
    void setSize(Size size) override;
    bool flipX = false, flipY = false;

  protected:
    std::shared_ptr<Widget> newInstance() const override { return std::make_shared<ImageView>(); }
    void copyFrom(const Widget& other) override;

  private:
    std::string image_;
    bool hasOwnSize_ = false;
};

class Button : public Widget {
  public:
    std::string kind() const override { return "button"; }
    std::string title;
    std::string normalImage, pressedImage, disabledImage;
    bool flipX = false;
    void setImages(std::string normal, std::string pressed = {}, std::string disabled = {});

  protected:
    bool touchableByNature() const override { return true; }
    std::shared_ptr<Widget> newInstance() const override { return std::make_shared<Button>(); }
    void copyFrom(const Widget& other) override;
};

class CheckBox : public Widget {
  public:
    std::string kind() const override { return "checkbox"; }
    bool selected = false;
    void touched(TouchEvent event, const Touch& touch) override;  // a touch that ends on it switches it

  protected:
    bool touchableByNature() const override { return true; }
    std::shared_ptr<Widget> newInstance() const override { return std::make_shared<CheckBox>(); }
    void copyFrom(const Widget& other) override;
};

class LoadingBar : public Widget {
  public:
    std::string kind() const override { return "bar"; }
    int percent = 0;
    std::string image;

  protected:
    std::shared_ptr<Widget> newInstance() const override { return std::make_shared<LoadingBar>(); }
    void copyFrom(const Widget& other) override;
};

class Slider : public Widget {
  public:
    std::string kind() const override { return "slider"; }
    int percent() const { return percent_; }
    void setPercent(int percent) { percent_ = percent; }  // by code: no event
    // Called when a person moves it.
    void onPercentChanged(std::function<void(Slider&)> handler) { changed_ = std::move(handler); }
    void touched(TouchEvent event, const Touch& touch) override;
    bool takesDrag(Point) const override { return true; }
    std::string barImage, ballImage;

  protected:
    bool touchableByNature() const override { return true; }
    std::shared_ptr<Widget> newInstance() const override { return std::make_shared<Slider>(); }
    void copyFrom(const Widget& other) override;

  private:
    int percent_ = 0;
    std::function<void(Slider&)> changed_;
};

// A line that a person types into.
class TextField : public Widget {
  public:
    enum class Event { Began, Changed, Ended, Return };
    std::string kind() const override { return "field"; }
    const std::string& text() const { return text_; }
    void setText(std::string text);  // by code: no event
    void onEdit(std::function<void(TextField&, Event)> handler) { edited_ = std::move(handler); }
    // What a person does: began, the text (cut to the longest allowed) with changed, ended, return.
    void type(const std::string& text);

    std::string placeholder;
    std::string background;
    int maxLength = 0;  // characters; 0: any
    bool password = false;
    bool numeric = false;
    float fontSize = 18;

  protected:
    bool touchableByNature() const override { return true; }
    std::shared_ptr<Widget> newInstance() const override { return std::make_shared<TextField>(); }
    void copyFrom(const Widget& other) override;

  private:
    std::string text_;
    std::function<void(TextField&, Event)> edited_;
};

}  // namespace engine
