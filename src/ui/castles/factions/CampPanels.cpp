/*
 * Fills three panels about the factions from data that the caller hands in; nothing here asks the
 * server. The player's card and the list of fighters are written straight into their texts. The
 * list of clans differs: GetCampHighRanker keeps copies of both factions' clans, and CampChanage
 * later switches between them without new data. So GetCampHighRanker has to run before a tab has
 * any clans to show.
 */
#include "ui/castles/factions/CampPanels.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/ClanText.h"
#include "game/texts/CountTexts.h"
#include "game/texts/GameNames.h"
#include "game/texts/PlayerText.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/social/PlayerLists.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

using enum PCPartisan_2914K;

COMPONENT(CampLord, Component,
          FIELDS(Munpa_Img, Munpa_Text, CampLordName_Text, CampGrade_Text, CampRank_Text, CampContribution_Text),
          ACTIONS())
COMPONENT(ListItem_Camp_WeeklyUserRank, Component,
          FIELDS(OwnGround, Rank_Text, Myungho_Text, CampGrade_Text, UserName_Text, UserCampPoint_Text, Char_Img),
          ACTIONS())
COMPONENT(TotalHighRanker, Component, FIELDS(list_WeeklyUserRank), ACTIONS())
COMPONENT(ListItem_Camp_WeeklyMunpaRank, Component,
          FIELDS(OwnGround, MunpaRank_Text, MunpaName_Text, MunpaLord_Text, MunpaCampPoint_Text, Disposition_Img),
          ACTIONS())
COMPONENT(MunpaHighRanker, Component,
          FIELDS(Munpa_Text, list_WeeklyMunpaRank, Go_Jeongpa, Go_Sapa, Go_JeongpaSlice, Go_SapaSlice),
          ACTIONS(CampChanage))

static std::string InColorOfFame(const std::string& text) {
    return TextColours::RichTextColor(enum_TextColor::Myoungho, text);
}

// The number 0 stands for no faction and hides the picture. Every faction other than Sapa gets
// Jeongpa's colour, so the colour means something only while the picture is shown.
void ShowFactionMark(const Ref<Image>& picture, PCPartisan_2914K faction) {
    ShowPart(picture, ToInt(faction) != 0);
    picture->SetSprite(UIManager::instance->GetMunpaIcon(ToInt(faction))); // the first symbols of clans
    picture->SetColor(PlayerLists::ColourOfSide(faction == Sapa ? Sapa : Jeongpa));
}

// --- The player's card

void CampLord::CampLordOpen(const stMyCampInfo& own) {
    const PCCampGrade_2914K grade{own.iMyGrade};
    const PCPartisan_2914K faction{own.iDisPosition};
    ShowFactionMark(Munpa_Img, faction);
    Munpa_Text->SetText(GameNames::GetPartisanStr(faction));
    PlayerLists::PaintSide(Munpa_Text, faction);
    CampLordName_Text->SetText(PlayerText(std::string(own.strLordName)));
    CampGrade_Text->SetText(InColorOfFame(GameNames::GetCampGrade(grade)));
    CampRank_Text->SetText(PlaceText(int{own.iMyRank}, PlaceAs::Number) + " " + Words("UI.BASIC.RANKWORD"));
    CampContribution_Text->SetText(ScoreText(int{own.iMyContribution}));
}

// --- The best fighters

void TotalHighRanker::GetTotalHighRanker(std::span<const stCampRankerInfo> rankers) {
    // All rows are hidden first, and SetListCamp_UserRank switches on those it fills. A list
    // shorter than the one before therefore leaves no old rows behind.
    for (const auto& row : list_WeeklyUserRank) ShowPart(row, false);
    int place = 0;
    for (const stCampRankerInfo& who : rankers) {
        // An entry with iPcIndex 0 is empty and takes no place. For the indexes 5, 0, 7 the rows
        // show the ranks 1 and 2, so the order of the entries decides the rank.
        if (who.iPcIndex == 0 || !list_WeeklyUserRank.Has(place)) continue;
        list_WeeklyUserRank[place]->SetListCamp_UserRank(place + 1, who);
        ++place;
    }
}
void ListItem_Camp_WeeklyUserRank::SetListCamp_UserRank(int rank, const stCampRankerInfo& who) {
    // Needed because the caller has hidden the row before filling it.
    Object().SetActive(true);
    PlayerLists::MarkOwn(OwnGround, {.Name = who.strName.Text()});
    PlayerLists::ShowPlace(Rank_Text, rank);
    const auto face = UIManager::instance->GetCharProfileImage(who.iPcIndex);
    PlayerLists::ShowFace(Char_Img, face, std::string(who.strName), UserName_Text);
    Myungho_Text->SetText(InColorOfFame(GameNames::GetMyungho(who.iTitleIndex)));
    CampGrade_Text->SetText(InColorOfFame(GameNames::GetCampGrade(PCCampGrade_2914K{who.iGrade})));
    UserCampPoint_Text->SetText(ScoreText(int{who.iContribution}));
}

// --- The best clans

void MunpaHighRanker::GetCampHighRanker(std::span<const stCampRankerBangpaInfo> jeongpas,
                                        std::span<const stCampRankerBangpaInfo> sapas) {
    // Copies the entries, because a span doesn't own them and the tabs need them after this call
    // has returned.
    const auto keep = [](List<stCampRankerBangpaInfo>& clans, std::span<const stCampRankerBangpaInfo> told) {
        clans.Clear();
        for (const stCampRankerBangpaInfo& clan : told) clans.Add(clan);
    };
    keep(jeongpa, jeongpas);
    keep(sapa, sapas);
    const PCPartisan_2914K own = OwnCharacter()->partisan_2914K;
    // A neutral player has no side of his own, so no list is drawn here and the panel waits for a
    // press on a tab.
    if (own != Neutrality) ShowClansOf(own);
    DetailSetting(own);
}
void MunpaHighRanker::CampChanage(int index) {
    // The index is the number of a PCPartisan_2914K, not the position of the tab. A press on the
    // faction already shown changes nothing.
    if (PCPartisan_2914K{index} != iTempOrder) ShowClansOf(PCPartisan_2914K{index});
}
void MunpaHighRanker::ShowClansOf(PCPartisan_2914K faction) {
    iTempOrder = faction;
    // Here the faction does become a position: Sapa is tab 1 and Jeongpa tab 0. The empty list is
    // passed because this panel has no marks to switch, only the names on the tabs.
    PaintTabs(Munpa_Text, List<Ref<SceneObject>>(), faction == Sapa ? 1 : 0);
    for (const auto& row : list_WeeklyMunpaRank) ShowPart(row, false);
    int place = 0;
    for (const stCampRankerBangpaInfo& clan : faction == Sapa ? sapa : jeongpa) {
        if (list_WeeklyMunpaRank.Has(place) && !std::string(clan.strName).empty())
            list_WeeklyMunpaRank[place]->SetListCamp_MunpaRank(place + 1, faction, clan);
        // Counts nameless clans too, unlike the list of fighters. For "A", "", "B" the rows 0 and
        // 2 are filled with the ranks 1 and 3, and row 1 stays hidden.
        ++place;
    }
}
void MunpaHighRanker::DetailSetting(PCPartisan_2914K type) {
    // For a neutral player the order of the tabs and both marks stay as they are.
    if (type != Jeongpa && type != Sapa) return;
    (type == Sapa ? Go_Sapa : Go_Jeongpa)->SetAsFirstSibling();
    ShowPart(Go_SapaSlice, type == Sapa);
    ShowPart(Go_JeongpaSlice, type == Jeongpa);
}
void ListItem_Camp_WeeklyMunpaRank::SetListCamp_MunpaRank(int rank, PCPartisan_2914K faction,
                                                          const stCampRankerBangpaInfo& clan) {
    Object().SetActive(true);
    // The row is marked as the player's by the clan's name, so it is his whole clan that stands
    // out.
    PlayerLists::MarkOwn(OwnGround, {.ClanName = clan.strName.Text()});
    PlayerLists::ShowPlace(MunpaRank_Text, rank);
    ShowFactionMark(Disposition_Img, faction);
    MunpaName_Text->SetText(ClanText(std::string(clan.strName)));
    MunpaLord_Text->SetText(MasterText(std::string(clan.strMasterName)));
    TextColours::SetTextColor(enum_TextColor::Yellow, MunpaLord_Text);
    MunpaCampPoint_Text->SetText(ScoreText(int{clan.iContribution}));
}
