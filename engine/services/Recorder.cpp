#include "engine/services/Recorder.h"

#include "engine/base/Recent.h"

namespace engine {

namespace {

Recent<Call>& calls() {
    static Recent<Call> recent;
    return recent;
}

}  // namespace

void record(std::string service, std::string text) {
    calls().add({std::move(service), std::move(text)});
}

std::vector<Call> takeCalls() {
    return calls().take();
}

}  // namespace engine
