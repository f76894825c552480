#include "core/feature/Remarks.h"

#include <vector>

#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/data/RandomNumber.h"

std::string feature::drawRemark(Remark type) {
    const QVJson table = ConfigManager::getInstance().getConfig(Res::DATA_DODOC_JSON);
    std::vector<std::string> remarks;
    for (const std::string& key : table.getAllMemberNames()) {
        const QVJson row = table.getSubDictionary(key);
        if (row.getItemIntValue("doc_type", -1) == static_cast<int>(type))
            remarks.push_back(row.getItemStringValue("info"));
    }
    return remarks.empty() ? std::string() : remarks[randomBelow(static_cast<int>(remarks.size()))];
}
