#include "ui/books/ListItem_Dogam_Reward.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/books/TextData_DogamInfo_Reward.h"
#include "tables/books/TextData_ItemDogam.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/items/ItemIcon_New.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(ListItem_Dogam_Reward, Component, FIELDS(Icon, Image_InActive, Image_Taken, Text_AchiveCnt), ACTIONS())

namespace {
// A reward from the table for the class of the player's character, and how many registered entries it needs.
struct BookGift {
    int Needed, Item, Count;
};
std::optional<BookGift> GiftOf(const _TextData_DogamInfo_Reward& row) {
    const Ref<PC> own = OwnCharacter();
    const int job = own ? ToInt(own->Job()) - 1 : -1; // the place of the class in the lists of the table
    if (!row.list_Dogam_Achive.Has(job) || !row.list_Dogam_RewardItem.Has(job) || !row.list_Dogam_RewardCnt.Has(job))
        return {};
    const int item = row.list_Dogam_RewardItem[job];
    const auto* info = TextDataHolder::GetTextData_ItemInfo().Find(item);
    // Icons and dialogs would take the count of equipment for its enhancement, so it is left out.
    const bool isWorn = info && info->IsEquipment();
    return BookGift{row.list_Dogam_Achive[job], item, isWorn ? 0 : row.list_Dogam_RewardCnt[job]};
}
} // namespace

void ListItem_Dogam_Reward::SetListItem(int drid) {
    const auto* reward = TextData_DogamInfo_Reward::Table().m_dicTextData_DogamInfo_Reward.Get(drid);
    const std::optional<BookGift> gift = reward ? GiftOf(*reward) : std::nullopt;
    const bool isThere = gift && TextDataHolder::GetTextData_ItemInfo().Find(gift->Item);
    Object().SetActive(isThere);
    if (!isThere) return;
    Icon->SetItemIcon(gift->Item, true, gift->Count);
    Icon->HideWearMarks(); // a mark for "can't be worn" would look as if the reward weren't given
    Text_AchiveCnt->SetText(std::to_string(gift->Needed) + Words("SYSTEM.BASE.COUNT_TYPE2"));
    const bool isTaken = Registered() >= gift->Needed; // such rewards are given automatically
    ShowPart(Image_InActive, !isTaken);
    ShowPart(Image_Taken, isTaken);
}

int ListItem_Dogam_Reward::Registered() {
    int registered = 0;
    for (const auto& [entry, isRegistered] : TextDataHolder::GetTextData_ItemDogam().dic_AttainDogam)
        registered += isRegistered;
    return registered;
}
void ListItem_Dogam_Reward::Tell(int before) {
    const int now = Registered();
    RewardThings things;
    for (const auto& [index, reward] : TextData_DogamInfo_Reward::Table().m_dicTextData_DogamInfo_Reward) {
        const std::optional<BookGift> gift = GiftOf(*reward);
        if (gift && gift->Needed > before && gift->Needed <= now) things.Add(gift->Item, gift->Count);
    }
    if (things._iIndexArr.Empty()) return;
    UIManager::instance->ConfirmWin_Reward(Words("UI.DOGAM.REGIST.REWARD"), Words("UI.DOGAM.REGIST.REWARD.CONTENT"),
                                           nullptr, things);
}
