#include "engine/services/Application.h"

#include "engine/services/Recorder.h"

namespace engine {
namespace {

Application* running = nullptr;

}  // namespace

Application::Application() {
    running = this;
}

Application::~Application() {
    if (running == this) running = nullptr;
}

Application* Application::current() {
    return running;
}

void showMessageBox(const std::string& text, const std::string& title) {
    record("message", title + ": " + text);
}

// Nothing is drawn here, so nothing is decrypted; the key itself is no matter for a record.
void setTextureKey(const unsigned (&)[4]) {
    record("gl", "set texture key");
}

}  // namespace engine
