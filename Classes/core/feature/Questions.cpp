#include "core/feature/Questions.h"

#include "core/modules/PipeManager.h"
#include "core/net/Holds.h"
#include "engine/services/NotificationCenter.h"

namespace feature {

void takeAnswer(const std::weak_ptr<void>& owner, const std::string& event,
                std::function<void(engine::AnyRef)> take) {
    const auto question = std::make_shared<int>();  // keeps itself until it ends
    const auto end = [question] { engine::NotificationCenter::instance().removeAll(question.get()); };
    engine::NotificationCenter::instance().add(question, event,
                                               [end, owner, take = std::move(take)](engine::AnyRef answer) {
                                                   end();
                                                   if (const auto alive = owner.lock()) take(answer);
                                               });
    onceWaitEnds(end);
}

void sendQuestion(int pipe, engine::AnyRef query) {
    PipeManager::getInstance().sendMessage(pipe, query);
}

}  // namespace feature
