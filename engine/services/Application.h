#pragma once

#include <string>

namespace engine {

// The application as the phone sees it. The one object registers itself while it lives.
class Application {
  public:
    Application();
    virtual ~Application();
    static Application* current();

    virtual bool didFinishLaunching() = 0;
    virtual void didEnterBackground() = 0;
    virtual void willEnterForeground() = 0;
    bool run() { return didFinishLaunching(); }
};

// The phone's own dialog above everything.
void showMessageBox(const std::string& text, const std::string& title);

// The key of the encrypted texture archives, 128 bits in four parts.
void setTextureKey(const unsigned (&parts)[4]);

}  // namespace engine
