/*
 * Shows the owner and the picture of a castle for two kinds of records, those of the newer windows
 * and those of the older ones. Each ShowCastleOwner first settles whether the castle is held, then
 * uses that one answer for both name and mark, so the two can't disagree. Nothing is kept between
 * calls.
 */
#include "ui/castles/CastleOwner.h"

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/records/OlderSiegeRecords.h"
#include "game/texts/ClanText.h"
#include "protocol/Castles.h"
#include "protocol/enums/Interface.h"
#include "tables/castles/TextData_CastleInfo.h"
#include "tables/castles/TextData_CastleInfo_New.h"
#include "ui/framework/UIManager.h"
#include "ui/older/castles/OlderSieges.h"
#include "ui/social/PlayerLists.h"

static void ShowOwnerName(const Ref<Text>& label, bool isHeld, const std::string& clan, const char* none) {
    label->SetText(isHeld ? ClanText(clan) : none);
}
void ShowCastleOwner(const stCastleSaveInfo& castle, const Ref<Text>& clan, const Ref<Image>& symbol,
                     const Ref<Image>& background, const char* none) {
    // The clan's number decides, not its name, so a name left in the record of an unheld castle
    // isn't shown.
    const bool isHeld = castle._ui32OwnerClanunique != 0;
    ShowOwnerName(clan, isHeld, castle._wcOwnerClanName.Text(), none);
    PlayerLists::ShowClanMark(isHeld, castle.stClanSimbol, symbol, background);
}
void ShowCastleOwner(const class_CastleInfo& castle, const Ref<Text>& clan, const Ref<Image>& mark, const char* none) {
    const bool isHeld = HasOwner(castle);
    ShowOwnerName(clan, isHeld, castle.m_MunpaSimpleInfo.strName, none);
    // Mark 0 stands for no clan, whatever number the record still holds.
    PlayerLists::ShowClanMark(mark, isHeld ? castle.m_MunpaSimpleInfo.iMarkIDX : 0);
}

void ShowCastlePicture(const Ref<Image>& picture, const _TextData_CastleInfo_New& castle) {
    picture->SetSprite(UIManager::instance->GetSprite(castle.strCastle_Image, AtlasType::BundleCastle));
}
void ShowCastlePicture(const Ref<Image>& picture, const _TextData_CastleInfo& castle) {
    // The older table names its sprite in another column and another atlas, so the two overloads
    // can't share a lookup.
    picture->SetSprite(UIManager::instance->GetSprite(castle.strCastle_Icon, AtlasType::PictureUIAtlas));
}
