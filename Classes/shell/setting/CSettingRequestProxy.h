/*
 * Declares the feedback form's texts and the proxy that sends them; the form is only read.
 */
#pragma once

#include <string>

#include "core/mvc/Proxy.h"

struct FeedbackForm {
    std::string title, content, phone, email;
};

class CSettingRequestProxy : public CoreMVC::Proxy {
  public:
    inline static const std::string NAME = "CSettingRequestProxy";
    CSettingRequestProxy() : Proxy(NAME) {}

    void doAppealReq(const FeedbackForm& form);
};
