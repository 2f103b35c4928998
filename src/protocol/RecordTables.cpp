// What records look up in the data tables.
#include "protocol/AllRecords.h"

// The argument isn't read; the members get only their default values.
ItemInfo_New::ItemInfo_New(const ItemLiveData_New&) {
    NotBuilt("ItemInfo_New::ItemInfo_New");
}

std::shared_ptr<_TextData_EmblemOption> ItemInfo_New::GetOptionInfo(int) const {
    NotBuilt("ItemInfo_New::GetOptionInfo");
    // Null for every slot, so callers must check before they read it.
    return nullptr;
}

bool ItemInfo_New::IsValidEmblemData() const {
    NotBuilt("ItemInfo_New::IsValidEmblemData");
    // Doesn't depend on the emblem words.
    return true;
}

std::string PC_Info_New::GetNameWithServer() const {
    NotBuilt("PC_Info_New::GetNameWithServer");
    // The bare name, with no server added.
    return name;
}

int BossAreaInfo::i32StateIndex() const {
    NotBuilt("BossAreaInfo::i32StateIndex");
    // The same for any i32State_ArrayNum, even -1.
    return 0;
}

int BossAreaInfo::i32NextIndex() const {
    NotBuilt("BossAreaInfo::i32NextIndex");
    return 0;
}

GachaType SP_Random::GetGachaType(int) {
    NotBuilt("SP_Random::GetGachaType");
    return GachaType::Null;
}
