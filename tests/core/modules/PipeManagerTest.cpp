#include <gtest/gtest.h>

#include "Protocol.pb.h"
#include "core/constants/NetCode.h"
#include "core/modules/FacadeManager.h"
#include "core/modules/Module.h"
#include "core/modules/PipeManager.h"
#include "core/modules/ResponsePipe.h"
#include "engine/services/NotificationCenter.h"

namespace {

using CoreMVC::Facade;
using Calls = std::vector<std::string>;

Calls calls;

struct TestProxy : CoreMVC::Proxy {
    static constexpr const char* NAME = "TestProxy";
    TestProxy() : Proxy(NAME) {}
    void onRemove() override { calls.push_back("end " + getMultitonKey()); }
};

struct StartUpCommand : CoreMVC::SimpleCommand {
    void execute(const CoreMVC::Notification& notification) override {
        calls.push_back("start " + getMultitonKey() + " " + std::to_string(notification.getType()));
        getFacade().registerProxy(std::make_shared<TestProxy>());
    }
};

struct LeaveCommand : CoreMVC::SimpleCommand {
    void execute(const CoreMVC::Notification& notification) override {
        calls.push_back("leave " + getMultitonKey());
        PipeManager::getInstance().removeModule(notification.getType());
    }
};

template <int id>
struct TestModule : Module<TestModule<id>> {
    static const ModuleTable& table() {
        static const ModuleTable table = {
            id,
            {command<StartUpCommand>(id), command<LeaveCommand>(PipeCode::P_LOGOUT)},
            {PipeCode::P_LOGOUT}};
        return table;
    }
};

class PipeManagerTest : public testing::Test {
  protected:
    PipeManagerTest() {
        pipe.registerModules();
        replace<ModuleId::Main>();
        replace<ModuleId::Jobs>();
        replace<ModuleId::Mail>();
        calls.clear();
    }
    ~PipeManagerTest() override { pipe.shutdown(); }

    template <int id>
    void replace() {
        FacadeManager::getInstance().registerModule(moduleFacadeNames[id],
                                                    &QVFacade::createClassFunc<TestModule<id>>);
    }

    PipeManager& pipe = PipeManager::getInstance();
};

TEST_F(PipeManagerTest, EveryModuleButTwoHasACore) {
    for (int id = 1; id < ModuleId::End; ++id) {
        const bool made = FacadeManager::getInstance().startUpModule(moduleFacadeNames[id]) != nullptr;
        EXPECT_EQ(made, id != 17 && id != 20) << id;
    }
    pipe.shutdown();
    for (int id = 1; id < ModuleId::End; ++id) {
        EXPECT_FALSE(Facade::hasCore(moduleFacadeNames[id])) << id;
        EXPECT_FALSE(pipe.existObserversInterestedIn(id)) << id;
    }
}

TEST_F(PipeManagerTest, SomeModuleHearsEachGenericAnswer) {
    pipe.registerModules();
    for (const auto name : moduleFacadeNames) FacadeManager::getInstance().startUpModule(name);
    for (const auto& [request, answer] : mapResponsePipe) {
        const bool isNeverSent =
            request == proto::AddConsumeCountRequest || request == proto::ConsumeCoinRequest;
        EXPECT_NE(pipe.existObserversInterestedIn(answer), isNeverSent) << request << ": " << answer;
    }
}

TEST_F(PipeManagerTest, UnknownModulesAreIgnored) {
    for (const int id : {-1, 0, int{ModuleId::End}}) {
        pipe.startUpModule(id);
        pipe.removeModule(id);
    }
    EXPECT_FALSE(Facade::hasCore(""));
}

TEST_F(PipeManagerTest, ARunningPlaceStartsAfresh) {
    pipe.startUpModule(ModuleId::Jobs, 5);
    pipe.startUpModule(ModuleId::Jobs, 6);
    EXPECT_EQ(calls,
              (Calls{"start CJobsModuleFacade 5", "end CJobsModuleFacade", "start CJobsModuleFacade 6"}));
}

TEST_F(PipeManagerTest, TheHomeScreenKeepsItsCoreAndHearsItsMessagesOnceMore) {
    pipe.startUpModule(ModuleId::Main, 1);
    pipe.startUpModule(ModuleId::Main, 2);
    EXPECT_EQ(calls,
              (Calls{"start CMainModuleFacade 1", "start CMainModuleFacade 2", "start CMainModuleFacade 2"}));
    pipe.removeModule(ModuleId::Main);
    EXPECT_FALSE(pipe.existObserversInterestedIn(ModuleId::Main));
}

TEST_F(PipeManagerTest, AModuleRemovedByAnEarlierObserverIsNotCalled) {
    pipe.startUpModule(ModuleId::Jobs);
    pipe.startUpModule(ModuleId::Mail);
    calls.clear();
    pipe.sendMessage(PipeCode::P_LOGOUT, ModuleId::Mail);
    EXPECT_EQ(calls, (Calls{"leave CJobsModuleFacade", "end CMailModuleFacade"}));
    calls.clear();
    pipe.sendMessage(PipeCode::P_LOGOUT, ModuleId::Jobs);
    EXPECT_EQ(calls, (Calls{"leave CJobsModuleFacade", "end CJobsModuleFacade"})) << "itself";
    EXPECT_FALSE(pipe.existObserversInterestedIn(PipeCode::P_LOGOUT));
}

TEST_F(PipeManagerTest, LeavingTheGameEndsThePlacesThenHome) {
    const auto owner = std::make_shared<int>();
    engine::NotificationCenter::instance().add(owner, NetCode::G_REMOVE_TOP_MENU,
                                               [](engine::AnyRef) { calls.push_back("menu"); });
    for (const int id : {ModuleId::Main, ModuleId::Mail, ModuleId::Jobs}) pipe.startUpModule(id);
    calls.clear();
    pipe.removeCurrentModule();
    EXPECT_EQ(calls,
              (Calls{"end CMailModuleFacade", "end CJobsModuleFacade", "end CMainModuleFacade", "menu"}));
    calls.clear();
    pipe.removeCurrentModule();
    EXPECT_EQ(calls, Calls{"menu"});
}

TEST(ResponsePipeTest, LeadsFromRequestsToTheirMessage) {
    EXPECT_EQ(mapResponsePipe.at(602), 134);
    EXPECT_EQ(mapResponsePipe.at(603), 134);
    EXPECT_EQ(mapResponsePipe.at(14), 188);
    EXPECT_FALSE(mapResponsePipe.contains(proto::LoginRequest));
}

}  // namespace
