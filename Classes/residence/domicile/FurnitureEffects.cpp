#include "residence/domicile/FurnitureEffects.h"

#include <algorithm>

#include "Common.pb.h"
#include "core/constants/Constants.h"
#include "core/data/StringUtil.h"

namespace {

void set(AttributeGains& gains, int attribute, int value) {
    if (attribute >= 1 && attribute < static_cast<int>(gains.size()))
        gains[static_cast<std::size_t>(attribute)] = value;
}

}  // namespace

AttributeGains attributeGains(const proto::Goods& piece, const QVJson& effects) {
    AttributeGains gains{};
    const QVJson effect = effects.getSubDictionary(piece.itemid());
    if (const int value = effect.getItemIntValue("value"); value > 0) {
        set(gains, effect.getItemIntValue("attr"), value);
        return gains;
    }
    const auto attributes = StringUtil::splitStr(piece.effectattr(), Constants::SplitStr);
    const auto values = StringUtil::splitStr(piece.effectvalue(), Constants::SplitStr);
    for (std::size_t i = 0; i < std::min(attributes.size(), values.size()); ++i)
        set(gains, StringUtil::getIntValue(attributes[i]), StringUtil::getIntValue(values[i]));
    return gains;
}
