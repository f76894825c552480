/*
 * Copies a feedback form unchanged into a FeedBackRequestData message, with the content as its
 * msg, and sends it.
 */
#include "shell/setting/CSettingRequestProxy.h"

#include "Login.pb.h"
#include "core/feature/Requests.h"

void CSettingRequestProxy::doAppealReq(const FeedbackForm& form) {
    feature::sendRequest<proto::FeedBackRequestData>([&](auto& request) {
        request.set_title(form.title);
        request.set_msg(form.content);
        request.set_phone(form.phone);
        request.set_email(form.email);
    });
}
