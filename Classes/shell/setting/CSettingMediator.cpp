#include "shell/setting/CSettingMediator.h"

#include "shell/setting/CAppealLayer.h"
#include "shell/setting/CSettingModuleFacade.h"
#include "shell/setting/CSystemSettingLayer.h"

std::vector<int> CSettingMediator::listNotificationInterests() const {
    return {SettingNote::ShowSettings, SettingNote::ShowFeedback, PipeCode::P_FEED_BACK_RES};
}

void CSettingMediator::handleNotification(const CoreMVC::Notification& notification) {
    switch (notification.getName()) {
        case SettingNote::ShowSettings:
            show<CSystemSettingLayer>(feature::ViewSlot::Second);
            break;
        case SettingNote::ShowFeedback:
            show<CAppealLayer>(feature::ViewSlot::Second);
            break;
        case PipeCode::P_FEED_BACK_RES:
            if (auto form = screen<CAppealLayer>(); form && feature::succeeded(notification))
                form->resAppealInfo();
            break;
    }
}
