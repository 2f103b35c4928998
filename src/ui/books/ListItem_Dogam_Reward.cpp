/*
 * Fills a reward row of the item book with the item, its count and the number of entries it asks
 * for, and marks it as reached or not. The numbers come from BookRewards, for the reward as well
 * as for the player's progress.
 */
#include "ui/books/ListItem_Dogam_Reward.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "tables/TextDataHolder.h"
#include "tables/books/TextData_DogamInfo_Reward.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/books/BookRewards.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/ItemMarks.h"

COMPONENT(ListItem_Dogam_Reward, Component, FIELDS(Icon, Image_InActive, Image_Taken, Text_AchiveCnt), ACTIONS())

void ListItem_Dogam_Reward::SetListItem(int drid) {
    const auto* reward = TextData_DogamInfo_Reward::Table().m_dicTextData_DogamInfo_Reward.Get(drid);
    const auto gift = reward ? BookRewards::Of(*reward) : std::nullopt;
    // A row is hidden if the reward is unknown, BookRewards finds no gift in it, or the item table
    // lacks the item.
    const bool isThere = gift && TextDataHolder::GetTextData_ItemInfo().Find(gift->Item);
    Object().SetActive(isThere);
    if (!isThere) return;
    Icon->SetItemIcon(gift->Item, true, gift->Count);
    Icon->_ItemMarks->HideWearMarks(); // a mark for "can't be worn" would look as if the reward weren't given
    Text_AchiveCnt->SetText(PiecesText(gift->Needed, "SYSTEM.BASE.COUNT_TYPE2"));
    // With 20 needed, 19 entries keep the row grey, and 20 show it as taken.
    const bool isTaken = BookRewards::Registered() >= gift->Needed; // such rewards are given automatically
    ShowPart(Image_InActive, !isTaken);
    ShowPart(Image_Taken, isTaken);
}
