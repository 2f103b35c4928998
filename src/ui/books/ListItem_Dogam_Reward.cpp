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

// The place of the own class in each row's lists; -1 without a character.
static int OwnPlace() {
    const Ref<PC> own = OwnCharacter();
    return own ? ToInt(own->Job()) - 1 : -1;
}

void ListItem_Dogam_Reward::SetListItem(int drid) {
    const auto* reward = TextData_DogamInfo_Reward::Table().m_dicTextData_DogamInfo_Reward.Get(drid);
    const int job = OwnPlace();
    const bool isThere = reward && reward->list_Dogam_RewardItem.Has(job) && reward->list_Dogam_RewardCnt.Has(job) &&
                         reward->list_Dogam_Achive.Has(job) &&
                         TextDataHolder::GetTextData_ItemInfo().Find(reward->list_Dogam_RewardItem[job]);
    Object().SetActive(isThere);
    if (!isThere) return;
    iRewardItemID = reward->list_Dogam_RewardItem[job];
    const bool isWorn =
        TextDataHolder::GetTextData_ItemInfo().Find(iRewardItemID)->IsEquipment(); // it has a step instead
    Icon->SetItemIcon(iRewardItemID, true, isWorn ? 0 : reward->list_Dogam_RewardCnt[job]);
    Icon->HideWearMarks(); // it would look as if it weren't given
    const int needed = reward->list_Dogam_Achive[job];
    Text_AchiveCnt->SetText(std::to_string(needed) + Words("SYSTEM.BASE.COUNT_TYPE2"));
    const bool isTaken = Registered() >= needed; // they come by themselves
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
    const int job = OwnPlace(), now = Registered();
    RewardThings things;
    for (const auto& [index, reward] : TextData_DogamInfo_Reward::Table().m_dicTextData_DogamInfo_Reward) {
        const int needed = reward->list_Dogam_Achive.Has(job) ? reward->list_Dogam_Achive[job] : 0;
        if (needed <= before || needed > now) continue;
        const int gift = reward->list_Dogam_RewardItem[job];
        const auto* item = TextDataHolder::GetTextData_ItemInfo().Find(gift);
        things.Add(gift, item && item->IsEquipment() ? 0 : reward->list_Dogam_RewardCnt[job]);
    }
    if (things._iIndexArr.Empty()) return;
    UIManager::instance->ConfirmWin_Reward(Words("UI.DOGAM.REGIST.REWARD"), Words("UI.DOGAM.REGIST.REWARD.CONTENT"),
                                           nullptr, things);
}
