#pragma once

#include "core/feature/ResponseProxy.h"

// The lesson that the player has chosen.
struct StudyChoice {
    int skill = 0;   // row of the table of skills
    int status = 0;  // row of the table of study statuses
};

class CSkillRequestProxy : public CoreMVC::Proxy {
  public:
    inline static const std::string NAME = "CSkillRequestProxy";
    CSkillRequestProxy() : Proxy(NAME) {}

    void doSelectedStudyStatus(const StudyChoice& choice);
};

class CSkillResponseProxy : public feature::ResponseProxy {
  public:
    inline static const std::string NAME = "CSkillResponseProxy";
    CSkillResponseProxy();
};
