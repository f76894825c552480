#pragma once

#include "core/mvc/Proxy.h"

struct HouseChoice {
    int house = 0;
    int area = 0;
};

class CHouseRequestProxy : public CoreMVC::Proxy {
  public:
    inline static const std::string NAME = "CHouseRequestProxy";
    CHouseRequestProxy() : Proxy(NAME) {}

    void GetAreaInfoRequest(const int& area);
    void SetHousesRequest(const HouseChoice& choice);
};
