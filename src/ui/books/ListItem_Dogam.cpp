/*
 * Fills the rows of the earlier item book: an entry with its item, and a reward for reaching a
 * number of registered entries. Both look up their table row by index, stop early if the row or
 * its item is unknown, and take the player's progress from the lists in Game().
 */
#include "ui/books/ListItem_Dogam.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "tables/TextDataHolder.h"
#include "tables/books/TextData_DogamInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/ShowPart.h"
#include "ui/older/ItemIcon.h"
#include "ui/older/PlayUIManager.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(ListItem_Dogam, Component,
          FIELDS(ListItem_Dogam_Image, ItemIcon, Image_InActive, Image_Badge_Dogam, Text_Cnt), ACTIONS())
COMPONENT(ListItem_Dogam_Reward, Component, FIELDS(ItemIcon, Image_InActive, Text_RewardCnt, Text_AchiveCnt), ACTIONS())

static bool IsItem(int index) {
    return TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo.Contains(index);
}

void ListItem_Dogam::SetListItem(int dogamID) {
    // Cleared before the checks, so an unknown entry loses its old count as well.
    Text_Cnt->SetText("");
    const auto* entry = TextDataHolder::GetTextData_DogamInfo().m_dicTextData_DogamInfo.Get(dogamID);
    if (!ItemIcon || !entry || !IsItem(entry->iDogam_ItemID)) return;
    iDogamID = dogamID;
    ItemIcon->SetItemIcon(entry->iDogam_ItemID, 0, false);
    // A registered entry gets the framed box and no cover. The badge depends on a separate list,
    // of entries that could be registered now.
    const bool isRegistered = Game().listDogamAttain.Contains(dogamID);
    ListItem_Dogam_Image->SetSprite(
        Game().PlayUIManager_->GetSprite(isRegistered ? "Box_Popup_03" : "black000", AtlasType::SprietAtlas));
    ShowPart(Image_InActive, !isRegistered);
    ShowPart(Image_Badge_Dogam, Game().listDogamRegisterable.Contains(dogamID));
}

// Each class has a reward of its own.
void ListItem_Dogam_Reward::SetListItem(int drid) {
    const auto* reward = TextDataHolder::GetTextData_DogamInfo_Reward().m_dicTextData_DogamInfo_Reward.Get(drid);
    if (!ItemIcon || !reward) return;
    // Jobs count from 1 and the reward lists from 0, so job 1 reads element 0. The player's
    // character must exist by now, and each list needs an element for its job.
    const int job = ToInt(Game()._FieldObjectManage->GetMyPC()->job) - 1;
    iRewardItemID = reward->list_Dogam_RewardItem[job];
    if (!IsItem(iRewardItemID)) return;
    ItemIcon->SetItemIcon(iRewardItemID, 0, true);
    const int wanted = reward->list_Dogam_Achive[job];
    Text_RewardCnt->SetText(std::to_string(reward->list_Dogam_RewardCnt[job]));
    Text_AchiveCnt->SetText(std::to_string(wanted) + GameMain::GetTranslationFile("SYSTEM.BASE.COUNT_TYPE2"));
    // With 10 wanted, 9 registered entries leave the cover on and the tenth removes it.
    ShowPart(Image_InActive, Game().listDogamAttain.Count() < wanted);
}
