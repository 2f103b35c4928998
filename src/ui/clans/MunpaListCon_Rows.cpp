// The rows of other clans: each describes a clan and has a button for what the player can do about it.
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/rules/ClanStanding.h"
#include "game/texts/ClanText.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "protocol/Clans.h"
#include "protocol/enums/ClanActions.h"
#include "requests/ClanOrders.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/clans/TextData_MunpaLevelInfo.h"
#include "tables/quests/TextData_StationInfo.h"
#include "ui/clans/AskForWords.h"
#include "ui/clans/ListItem_Munpa.h"
#include "ui/clans/MunpaListCon.h"
#include "ui/clans/UICon_Munpa.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/social/PlayerLists.h"
#include "world/field/FieldObjectManage.h"

// Goes from a position in the scroll list to a clan in two steps: list_Key gives the clan's key
// for that position, and the dictionary of the shown list gives the clan. The row stays untouched
// if it is of another kind, if the position is outside list_Key, or if the clan is no longer in
// the dictionary.
void MunpaListCon::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const Ref<ListItem_Munpa> row = listItem.As<ListItem_Munpa>();
    if (!row || !list_Key.Has(listArr)) return;
    const MunpaData* clan = Of(MunpaListType).Find(list_Key[listArr]);
    if (!clan) return;
    row->ListArr = listArr;
    row->Object().SetActive(true);
    // Positions count from 0 and ranks from 1, so position 0 is rank 1.
    SetMunpaListItem(*row, *clan, listArr + 1);
}

// Sets the parts of the row for every clan anew, so that nothing remains from a clan the row
// showed before. The rank is filled in for all lists, but its background shows only in the
// ranking.
void MunpaListCon::SetMunpaListItem(ListItem_Munpa& row, const MunpaData& clan, int rank) {
    ShowPart(row.MunpaCon, true);
    ShowPart(row.MemberCon, false);
    PlayerLists::MarkOwn(row.OwnGround, {.Clan = clan.munpaUnique});
    row.uUnique = clan.munpaUnique;

    ShowPart(row.Image_RankBg, MunpaListType == ::MunpaListType::Rank);
    PlayerLists::ShowPlaceOnMedal(row.Text_Rank, row.Image_RankBg, rank);
    PlayerLists::ShowClanMark(true, clan.markIDX, row.Image_MunpaMark, row.Image_MunpaMarkBg);

    const _TextData_MunpaLevelInfo& level = TextDataHolder::GetTextData_MunpaLevelInfo().At(clan.lv);
    const std::string station = TextDataHolder::GetTextData_StationInfo().NameOf(clan.iMunpaStation);
    row.Text_MunpaLv->SetText(ClanGradeText(clan.lv));
    row.Text_MunpaName->SetText(ClanText(clan.name));
    row.Text_MunpaMasterName->SetText(MasterText(clan.masterName));
    // The clan brings only the number of its members; how many places it has comes from the table
    // row of its level.
    row.Text_MunpaMemberCnt->SetText(PlacesText(clan.memberCnt, level.iMunpaLv_MemberCnt, OutOf::Tight));
    row.Text_MunpaExp->SetText(ExpText(clan.exp));
    // Despite the field's name, this shows the clan's station, or dots if the table yields no name
    // for it.
    row.Text_MunpaIntro->SetText(station.empty() ? "···" : station);
    SetRelation(row, clan);
}

// --- The button of a row: what it offers, and what a press does

std::string MunpaListCon::WordsOn(const char* key, const std::string& clan) {
    // The text from the table holds a mark where the clan's name belongs. A text without the mark
    // comes back unchanged.
    return ReplaceAll(Words(key), "<BANGPA_NAME>", ClanText(clan));
}
static void ShowButton(const ListItem_Munpa& row, const char* look, const char* key, bool takesTouches = true) {
    ShowPart(row.Button_Type1_Munpa, true);
    SetPicture(row.Button_Type1_Munpa, look, takesTouches);
    row.Text_BtnText->SetText(Words(key));
}
static void ShowStanding(const ListItem_Munpa& row, const std::string& colour, const char* key) {
    row.Text_Alliance->SetText(TextColours::RichTextColor(colour, Words(key)));
    ShowPart(row.Text_Alliance, true);
}
// Whether the player has applied is read from the Apply list even while another list is shown.
// ClickMunpaBtn makes the same tests in the same order, so that the button says what a press will
// do; change both together.
void MunpaListCon::OfferToJoin(const ListItem_Munpa& row, const MunpaData& clan) {
    // Also if the clan takes everybody or nobody by now: a press takes the application back.
    if (Of(::MunpaListType::Apply).Contains(clan.munpaUnique))
        return ShowButton(row, ButtonPicture::Plain, "UI.Bangpa.JoinCancel");
    if (clan.set == ClanJoining::AtOnce) return ShowButton(row, ButtonPicture::Golden, "UI.Bangpa.FreeJoin");
    // Any value other than the two that let players in counts as closed.
    if (clan.set != ClanJoining::ByApplication) {
        SetWhyDead(row.Button_Type1_Munpa, WordsOn("UI.Bangpa.ERROR.MSG5", clan.name));
        return ShowButton(row, ButtonPicture::Red, "UI.Bangpa.JoinStop", false);
    }
    ShowButton(row, ButtonPicture::Golden, "UI.Bangpa.Join");
}
// Shows the row's button, or whether the clan is an ally or an enemy.
void MunpaListCon::SetRelation(ListItem_Munpa& row, const MunpaData& clan) {
    const bool hasClan = OwnClanUnique() != 0;
    // Both parts are hidden first because some paths below show neither, such as the row of the
    // player's own clan. A row that was used before would otherwise keep its old button or words.
    ShowPart(row.Button_Type1_Munpa, false);
    ShowPart(row.Text_Alliance, false);
    switch (MunpaListType) {
    case ::MunpaListType::Apply: return ShowButton(row, ButtonPicture::Plain, "UI.Bangpa.JoinCancel");
    case ::MunpaListType::Recommend: return OfferToJoin(row, clan);
    case ::MunpaListType::Search: return hasClan ? OfferEnmity(row, clan) : OfferToJoin(row, clan);
    // Only the ranking goes on below the switch; the other lists have returned by then.
    case ::MunpaListType::Rank: break;
    }
    // In the ranking, plain members see neither buttons nor how their clan stands to the others.
    if (hasClan && UICon_Munpa::MyClass() == MunpaMemberClass::Member) return;
    // Players without a clan get here too. OfferEnmity gives them no button, since their own
    // clan's number is 0.
    if (StandingOfClan(clan.munpaUnique) == ClanStanding::Ally)
        ShowStanding(row, TextColours::People::Allies, "UI.Bangpa.Alliance.Group");
    else
        OfferEnmity(row, clan);
}
// Has three outcomes: words for a clan that is an enemy already, a button for those who may choose
// friends and enemies, and otherwise nothing. The own clan is sorted out first, so nobody is
// offered enmity with it.
void MunpaListCon::OfferEnmity(const ListItem_Munpa& row, const MunpaData& clan) {
    const uint32_t own = OwnClanUnique();
    if (own == clan.munpaUnique) return;
    if (StandingOfClan(clan.munpaUnique) == ClanStanding::Enemy)
        ShowStanding(row, TextColours::People::Enemies, "UI.Bangpa.Enemy.Group");
    else if (own != 0 && UICon_Munpa::May(ClanRight::ChooseFriends))
        ShowButton(row, ButtonPicture::Red, "UI.Bangpa.Enemy.Regist");
}
// Decides from the present data and not from what the button showed, because the standing, the
// rights or the applications may have changed since the row was filled. A clan that isn't in the
// shown list any more is ignored.
void MunpaListCon::ClickMunpaBtn(uint32_t unique) {
    const MunpaData* clan = Of(MunpaListType).Find(unique);
    if (!clan) return;
    if (OwnClanUnique() != 0) {
        if (UICon_Munpa::May(ClanRight::ChooseFriends))
            Game().networkMain->MunpaAlliance(0, AllianceRequest::DeclareEnemy, clan->name);
        else
            ToastWords("UI.MUNPA.ENEMY_REGIST.ERROR");
        return;
    }
    // Has to come before the switch: a clan that takes players at once would otherwise get a
    // second application instead of losing the first.
    if (Of(::MunpaListType::Apply).Contains(unique)) {
        ClanOrders::Withdraw(unique);
        return;
    }
    switch (clan->set) {
    case ClanJoining::AtOnce:
        // The answer comes later, when the list may have been replaced and the pointer to the clan
        // may be stale. The callback therefore keeps a copy of the number alone.
        return UIManager::instance->ConfirmWin_Type1(
            enum_BtnType::TwoBtn, OnYes([unique] { ClanOrders::Apply(unique); }),
            {.Content = WordsOn("UI.Bangpa.JoinAsk", clan->name), .Title = Words("UI.Bangpa.Join_Type2")});
    case ClanJoining::ByApplication:
        return AskForWords([unique](const std::string& text) { ClanOrders::Apply(unique, text); },
                           Words("UI.Bangpa.Join.Application"), Words("UI.Bangpa.Ward.Application"));
    // The same words that OfferToJoin attaches to the dead button, for a press that arrives here
    // all the same.
    default: return GameScreen::Refuse(WordsOn("UI.Bangpa.ERROR.MSG5", clan->name));
    }
}
