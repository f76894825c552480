/*
 * Ties the notifications for the two pages to the layers they open, both in the same view slot,
 * and the feedback answer to the form's resAppealInfo.
 */
#include "shell/setting/CSettingMediator.h"

#include "shell/setting/CAppealLayer.h"
#include "shell/setting/CSettingModuleFacade.h"
#include "shell/setting/CSystemSettingLayer.h"

CSettingMediator::CSettingMediator() : ScreenMediator(NAME) {
    opens<CSystemSettingLayer>(SettingNote::ShowSettings, feature::ViewSlot::Second);
    opens<CAppealLayer>(SettingNote::ShowFeedback, feature::ViewSlot::Second);
    confirms(PipeCode::P_FEED_BACK_RES, &CAppealLayer::resAppealInfo);
}
