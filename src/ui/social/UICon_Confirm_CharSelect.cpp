/*
 * Opens a popup when a player is chosen in the field, and fills it from that player's live object.
 * Open reads the object once for the name, job, standing, figure and clan, and keeps only what
 * later updates need: _CharName, _ui32_Unique and standing. News about people or the party then
 * runs SetButtonText alone, which rewrites the buttons and the line of facts from those values.
 */
#include "ui/social/UICon_Confirm_CharSelect.h"

#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/world/Skeleton.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/records/SocialRecords.h"
#include "game/texts/ClanText.h"
#include "game/texts/PkGrades.h"
#include "game/texts/PlayerText.h"
#include "game/texts/Words.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/WindowKinds.h"
#include "ui/items/EquipParts.h"
#include "ui/social/PlayerLists.h"
#include "world/FieldNews.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(UICon_Confirm_CharSelect, DialogWindow,
          FIELDS(Text_CharName, Text_MunPaName, Text_PkGrade, Image_PkGrade, Image_JobImage, Spine_Player,
                 Image_MunPaImage, Image_MunPaImageBg, Text_Whisper, Text_Party, Text_Friend, Text_Alter, Text_Block),
          ACTIONS(ClickWisper, ClickInvite, ClickFriend, ClickWatch, ClickBlock, Close))

static const int followsChoice[] = {
    FieldNews::PlayerChosen.Add([](PC& player) {
        // All three conditions must hold: the newer screen, a map for which MapType_ActionLimit is
        // true, and the PK mode switched off. Otherwise choosing a player opens nothing here.
        if (!Game().isOlderScreen && Game().MapType_ActionLimit() && !Game().bPkMode())
            UIManager::instance->UIOpen_CharSelect(player.unique);
    }),
    FieldNews::PlayerLetGo.Add([] {
        if (GameScreen::IsOpen(enum_UICon::UICon_Confirm_CharSelect))
            GameScreen::Close(enum_UICon::UICon_Confirm_CharSelect);
    }),
};

// Updates the buttons of the open popup.
static const bool offersAnew = WindowKinds::RefreshesWith<UICon_Confirm_CharSelect>(
    {Refresh::People, Refresh::Party}, enum_UICon::UICon_Confirm_CharSelect,
    [](UICon_Confirm_CharSelect& popup) { popup.SetButtonText(); });

void UICon_Confirm_CharSelect::Open(uint32_t Uniqe) {
    const Ref<PC> player = Game()._FieldObjectManage->liveFieldDic.Get(Uniqe).As<PC>();
    // The player may have left the field since he was chosen. This stands before UICon::Open, so
    // that nothing is filled from an absent object.
    if (!player) return Close();
    UICon::Open();
    _ui32_Unique = Uniqe;
    _CharName = player->GetName();
    Text_CharName->SetText(PlayerText(_CharName));
    PlayerLists::ShowJob(Image_JobImage, player->Job());
    // Kept as text because SetButtonText needs it later, when the PC isn't at hand. Trim removes
    // the two spaces between the parts if one of them is empty.
    standing = Trim(PkGrades::InColour(player->tendecy) + "  " + PkGrades::Effect(player->tendecy));
    PlayerLists::ShowStanding(Image_PkGrade, player->tendecy);
    Spine_Player->Art = UIManager::instance->GetCharSpineName(CharacterType::PC, player->pcorignIndex);
    Spine_Player->SetAnimation(0, "idle", true);
    DressFigure(&Spine_Player->Object(), player);
    ShowClan(*player);
    // Must come after _CharName, _ui32_Unique and standing are set, since the labels and the line
    // of facts are made from them.
    SetButtonText();
}

void UICon_Confirm_CharSelect::ShowClan(const PC& player) {
    // An empty record stands in for a missing one, so the lines below need no test for null; its
    // empty name then hides the name and the mark.
    const MunpaInfo clan = player.munpaInfo ? *player.munpaInfo : MunpaInfo();
    const bool hasClan = !clan.MunpaName.empty();
    ShowPart(Text_MunPaName, hasClan);
    Text_MunPaName->SetText(ClanText(clan.MunpaName));
    PlayerLists::ShowClanMark(hasClan, clan.MunpaSymbolInfo, Image_MunPaImage, Image_MunPaImageBg);
}

void UICon_Confirm_CharSelect::SetButtonText() {
    SetText();
    ShowWhoHeIs();
}
void UICon_Confirm_CharSelect::ShowWhoHeIs() {
    List<std::string> facts;
    // Only facts that hold are added, so the separator never stands at an end or twice in a row. A
    // friend with a standing who is also watched gets three parts; somebody with none of these
    // gets an empty line.
    if (!standing.empty()) facts.Add(standing);
    if (Game().CheckFriendName(_CharName)) facts.Add(Words("UI.TIP.FRIENDS"));
    if (Game().IsWatchedPlayer(_CharName)) facts.Add(Words("UICon_Confirm_CharSelect.SetButtonText.Watched"));
    if (Game().IsBlockedPlayer(_CharName)) facts.Add(Words("UICon_Confirm_CharSelect.SetButtonText.Blocked"));
    Text_PkGrade->SetText(Join(facts, BetweenFacts));
}
