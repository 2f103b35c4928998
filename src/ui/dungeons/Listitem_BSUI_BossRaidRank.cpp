/*
 * Makes a row visible and fills it with a place, a player's name and a share of the damage, which
 * is shown both as text and as a bar.
 */
#include "ui/dungeons/Listitem_BSUI_BossRaidRank.h"

#include "engine/Numbers.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/texts/CountTexts.h"
#include "game/texts/PlayerText.h"
#include "ui/social/PlayerLists.h"

COMPONENT(Listitem_BSUI_BossRaidRank, Component, FIELDS(Text_Rank, Text_NickName, Text_Percent, Image_Gage), ACTIONS())

void Listitem_BSUI_BossRaidRank::Set(int rank, const std::string& name, float percent) {
    Object().SetActive(true);
    PlayerLists::ShowPlace(Text_Rank, rank);
    Text_NickName->SetText(PlayerText(name));
    Text_Percent->SetText(ShareOfHarmText(percent));
    // The bar takes a fraction, so 25 percent fills 0.25 of it.
    Image_Gage->SetFillAmount(percent / 100);
}
