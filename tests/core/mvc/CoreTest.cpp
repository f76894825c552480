#include <gtest/gtest.h>

#include <functional>

#include "core/mvc/Facade.h"
#include "core/mvc/LifeCircleLogger.h"
#include "engine/base/Log.h"

namespace {

using CoreMVC::Facade;
using CoreMVC::Notification;
using Calls = std::vector<std::string>;

Calls calls;

struct TestMediator : CoreMVC::Mediator {
    static constexpr const char* NAME = "TestMediator";

    explicit TestMediator(std::string name = NAME, std::vector<int> interests = {1},
                          std::function<void()> action = {})
        : Mediator(std::move(name)), interests(std::move(interests)), action(std::move(action)) {}
    ~TestMediator() override { calls.push_back("~" + getMediatorName()); }

    std::vector<int> listNotificationInterests() const override { return interests; }
    void handleNotification(const Notification& notification) override {
        calls.push_back(getMediatorName() + " " + std::to_string(notification.getName()));
        if (action) action();
        // Whatever the action removed, this object is still here.
        EXPECT_FALSE(getMediatorName().empty());
    }
    void onRegister() override { calls.push_back("+" + getMediatorName()); }
    void onRemove() override { calls.push_back("-" + getMediatorName()); }

    std::vector<int> interests;
    std::function<void()> action;
};

struct TestProxy : CoreMVC::Proxy {
    static constexpr const char* NAME = "TestProxy";
    using Proxy::Proxy;
    ~TestProxy() override { calls.push_back("~" + getProxyName()); }
    void onRegister() override { calls.push_back("+" + getProxyName()); }
    void onRemove() override { calls.push_back("-" + getProxyName()); }
};

template <int number>
struct NumberedCommand : CoreMVC::SimpleCommand {
    void execute(const Notification& notification) override {
        calls.push_back("command" + std::to_string(number) + " in " + getMultitonKey());
        if (int* sum = notification.body<int>()) *sum += notification.getType();
    }
};

struct EndCoreCommand : CoreMVC::SimpleCommand {
    void execute(const Notification&) override {
        Facade::removeCore("core");
        sendNotification(2);
        getFacade().registerProxy(std::make_shared<TestProxy>("late"));
        EXPECT_FALSE(getFacade().hasProxy("late"));
    }
};

class CoreTest : public testing::Test {
  protected:
    CoreTest() { calls.clear(); }
    ~CoreTest() override { Facade::removeAllCores(); }

    void add(const std::string& name, std::vector<int> interests, std::function<void()> action = {}) {
        core->registerMediator(std::make_shared<TestMediator>(name, std::move(interests), std::move(action)));
    }
    Calls notify(int name) {
        calls.clear();
        core->sendNotification(name);
        return calls;
    }

    std::shared_ptr<Facade> core = Facade::getInstance("core");
};

TEST_F(CoreTest, DeliversBodyAndTypeInTheOrderOfRegistration) {
    core->registerCommand<NumberedCommand<1>>(1);
    add("b", {1});
    add("a", {1, 1});
    calls.clear();
    int sum = 1;
    core->sendNotification(1, &sum, 4);
    EXPECT_EQ(sum, 5);
    EXPECT_EQ(calls, (Calls{"command1 in core", "b 1", "a 1", "a 1"}));

    core->removeMediator("a");
    EXPECT_EQ(notify(1), (Calls{"command1 in core", "b 1"}));
}

TEST_F(CoreTest, TheFirstOfANameStays) {
    core->registerCommand<NumberedCommand<1>>(7);
    core->registerCommand<NumberedCommand<2>>(7);
    EXPECT_EQ(notify(7), Calls{"command1 in core"});
    core->removeCommand(7);
    EXPECT_EQ(notify(7), Calls{});
    core->registerCommand<NumberedCommand<2>>(7);
    EXPECT_EQ(notify(7), Calls{"command2 in core"});

    const auto first = std::make_shared<TestProxy>("p");
    core->registerProxy(first);
    add("m", {1});
    calls.clear();
    core->registerProxy(std::make_shared<TestProxy>("p"));
    add("m", {1});
    EXPECT_EQ(calls, (Calls{"~p", "~m"}));
    EXPECT_EQ(core->retrieveProxy("p"), first);
    EXPECT_EQ(notify(1), Calls{"m 1"});
}

TEST_F(CoreTest, FindsActorsByTheirClassWithoutMakingAny) {
    EXPECT_EQ(core->proxy<TestProxy>(), nullptr);
    EXPECT_EQ(core->mediator<TestMediator>(), nullptr);
    core->registerProxy(std::make_shared<CoreMVC::Proxy>(TestProxy::NAME));
    core->registerMediator(std::make_shared<TestMediator>());
    EXPECT_EQ(core->proxy<TestProxy>(), nullptr) << "another class under the name";
    EXPECT_NE(core->mediator<TestMediator>(), nullptr);
}

TEST_F(CoreTest, ObserversComeAndGoDuringADelivery) {
    add("first", {1}, [&] {
        core->removeMediator("first");
        core->removeMediator("second");
        add("new", {1});
    });
    add("second", {1});
    add("third", {1}, [&] { core->sendNotification(2); });
    add("nested", {2});
    add("last", {1});
    EXPECT_EQ(notify(1), (Calls{"first 1", "-first", "-second", "+new", "third 1", "nested 2", "last 1",
                                "~first", "~second"}));
    EXPECT_EQ(notify(2), Calls{"nested 2"});
}

TEST_F(CoreTest, ACoreEndsInTheMiddleOfADelivery) {
    core->registerProxy(std::make_shared<TestProxy>("p"));
    core->registerCommand<EndCoreCommand>(1);
    add("b", {1, 2});
    add("a", {1, 2});
    core.reset();
    calls.clear();
    Facade::getInstance("core")->sendNotification(1);
    EXPECT_EQ(calls, (Calls{"-a", "-b", "-p", "~p", "~late", "~a", "~b"}));
    EXPECT_FALSE(Facade::hasCore("core"));
    Facade::removeCore("core");
}

TEST_F(CoreTest, AnActorOfAnEndedCoreReachesNobody) {
    const auto old = std::make_shared<TestProxy>("p");
    old->sendNotification(1);
    core->registerProxy(old);
    Facade::removeCore("core");
    core = Facade::getInstance("core");
    EXPECT_FALSE(core->hasProxy("p"));
    add("m", {1});
    calls.clear();
    old->sendNotification(1);
    EXPECT_EQ(calls, Calls{});
    EXPECT_NE(&old->getFacade(), core.get());
}

TEST(LifeCircleLoggerTest, BracketsItsScope) {
    engine::takeLog();
    LifeCircleLogger("100%s");
    const auto lines = engine::takeLog();
    ASSERT_EQ(lines.size(), 2u);
    EXPECT_EQ(lines[0].rfind("--[[ 100%s", 0), 0u);
    EXPECT_EQ(lines[1].rfind("100%s --]]", 0), 0u);
}

}  // namespace
