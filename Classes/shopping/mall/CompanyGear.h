#pragma once

// The equipment that suits a company of a business type. It comes in four levels.
struct CompanyGear {
    const char* attributeText;  // what it raises
    int firstId;

    bool has(int itemId) const {
        constexpr int Types = 6, Levels = 4;
        const int distance = itemId - firstId;
        return distance >= 0 && distance % Types == 0 && distance / Types < Levels;
    }
};

constexpr CompanyGear gearFor(int businessType) {
    switch (businessType) {
        case 1:
            return {"ATTRIBUTE_1", 50011};
        case 2:
            return {"ATTRIBUTE_2", 50012};
        case 3:
            return {"ATTRIBUTE_3", 50009};
        case 5:
            return {"ATTRIBUTE_5", 50010};
        case 6:
            return {"ATTRIBUTE_6", 50013};
        default:
            return {"ATTRIBUTE_4", 50014};
    }
}
