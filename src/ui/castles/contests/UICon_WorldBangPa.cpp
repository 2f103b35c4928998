/*
 * Shows the page of the clan contest and, in a second window, its ranking. Open hides the two
 * windows that belong to the page and sends a request; the page is filled when SetUI gets the
 * server's SP_WORLDBANGPA_OPEN. Player, best clan, best player and times come from that message,
 * while the rewards and the charge item come from the tables. The ranking window works apart from
 * the page: each accepted tab press asks for one ranking, and SetListItem spreads the answer over
 * a fixed set of rows.
 */
#include "ui/castles/contests/UICon_WorldBangPa.h"

#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/ClientInfo.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/ClanText.h"
#include "game/texts/CountTexts.h"
#include "game/texts/PlayerText.h"
#include "game/texts/ServerText.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/Castles.h"
#include "protocol/enums/ItemKinds.h"
#include "requests/MustWaitFor.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/clans/WorldBangPaTables.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/npc/NpcTalkUIContainer.h"
#include "ui/social/PlayerLists.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

// The names in FIELDS and ACTIONS are those of the members in the header, letter for letter.
// Rename _Obj_ItmeImage_Parent or _ListItem_Rankng in both places together.
COMPONENT(ListItem_WorldBangPa_Reward, Component,
          FIELDS(_Obj_ItemIcon_Parent, _Obj_ItemIcon, _Obj_ItmeImage_Parent, _Image_ItemImage, _Text_ItemName),
          ACTIONS())
COMPONENT(ListItem_WorldBangPa_Ranking, Component,
          FIELDS(_Text_Rank, _Text_PlayerName, _Text_ServerName, _Text_BangPaName, _Text_Score, OwnGround), ACTIONS())
COMPONENT(UICon_WorldBangPa_Ranking, UICon, FIELDS(_Text_MainTab, Img_selected, _ListItem_Rankng, _Obj_NoneList),
          ACTIONS(ClickMainTab))
COMPONENT(UICon_WorldBangPa, UICon,
          FIELDS(_Text_MyServer, _Text_MyName, _Text_MyGrade, _Text_MyScore, _Text_MyRanking, _Text_MyRanking_Per,
                 _List_HideObj_NoneList_BossKill, _List_HideObj_NoneList_RankPlayer, _Obj_NoneList_BossKill,
                 _Obj_NoneList_RankPlayer, _Text_BossKillBangPa_Server, _Text_BossKillBangPa_Name,
                 _Text_RankPlayer_Server, _Text_RankPlayer_Name, _Image_BossKillBangPa_Icon,
                 _List_BossKill_BangPa_Reward, _List_Rank_Player_Reward, _Text_BossAppear_Time, _Text_Basic_Time,
                 _Text_Charge_Time, _Text_ChargeItem_Count, Text_ChargeItem_Name, _Image_ChargeItem, Button_Charge,
                 Button_Enter, _Obj_GradeCon, _Obj_RankingCon),
          ACTIONS(ClickEnter, ClickCharge, ClickGradeCon, ClickRanking, ClickGuide))

namespace {
// Index 0 stands for "no item" and is never looked up. Callers must also expect null for an index
// that the item table lacks.
const _TextData_ItemInfo_New* FindItem(int index) {
    return index != 0 ? TextDataHolder::GetTextData_ItemInfo().Find(index) : nullptr;
}
// Returns 0 if the define is absent. The callers take that as "no item": SetUI counts nothing as
// held, SetTimeInfo leaves the picture alone, and ClickCharge ends in the toast.
int ChargeItem() {
    const TextData_Define& defines = TextDataHolder::GetTextData_Define();
    if (defines.Has("WorldBangPa_ChargeItem_ID")) return defines._i32WorldBangPa_ChargeItemID;
    Log::Error("Define 문서 월드방파충전석 인덱스가 ItemInfo 문서에 없음");
    return 0;
}
std::string Filled(const char* key, const std::string& number) {
    return ReplaceAll(Words(key), "<NUM>", number);
}
// Server "s01" becomes "s1"; "s10" stays as it is.
std::string WithoutLeadingZeros(const std::string& server) {
    const auto isDigit = [](char letter) { return letter >= '0' && letter <= '9'; };
    std::string name;
    // A zero stays only if the last letter kept is a digit. In "s0103" the first zero follows "s"
    // and is dropped, the second follows "1" and stays, which gives "s103".
    for (const char letter : server)
        if (letter != '0' || (!name.empty() && isDigit(name.back()))) name += letter;
    return name;
}
void ShowObjects(const List<Ref<SceneObject>>& parts, bool on) {
    for (const Ref<SceneObject>& part : parts) ShowPart(part, on);
}
// The winner is the key of the table entry, and row i takes reward i of it. With two rewards and
// four rows, rows 0 and 1 are filled and rows 2 and 3 are hidden. If the table has no entry for
// this winner, every row is hidden.
void ShowRewards(const List<Ref<ListItem_WorldBangPa_Reward>>& rows, int winner) {
    const auto* rewards = TextDataHolder::GetTextData_WorldBangPaRewardInfo().m_dic_WorldBangPaRewardInfo.Get(winner);
    for (int i = 0; i < rows.Count(); ++i) {
        const bool isThere =
            rewards && rewards->_i32ItmeID.Has(i) && rewards->_strItemImage.Has(i) && rewards->_strItemName.Has(i);
        if (isThere)
            rows[i]->SetListItem(*rewards, i);
        else
            ShowPart(rows[i], false);
    }
}
} // namespace

void UICon_WorldBangPa::Open() {
    UICon::Open();
    Object().SetActive(true);
    // Without this, a grade or ranking window left open earlier would come back together with the
    // page.
    ShowPart(_Obj_GradeCon, false);
    ShowPart(_Obj_RankingCon, false);
    Game().networkMain->SetWorldBangPaInfo();
}

// --- How it stands

void UICon_WorldBangPa::SetUI(const SP_WORLDBANGPA_OPEN& info) {
    SetTimeInfo(info);
    SetInfoCon(info);
    SetBest(info._WorldBangPa_CurStateinfo);
    ShowRewards(_List_BossKill_BangPa_Reward, _TextData_WorldBangPaRewardInfo::BossKillers);
    ShowRewards(_List_Rank_Player_Reward, _TextData_WorldBangPaRewardInfo::BestPlayer);
    const int item = ChargeItem();
    // The count is asked for only if there is a charge item; otherwise it is 0, which also greys
    // the button below.
    const auto held = item != 0 ? Game().GetInvenItemCount(item) : 0;
    const auto* charger = TextDataHolder::GetTextData_ItemInfo().Find(item);
    Text_ChargeItem_Name->SetText(charger ? charger->GetName(false) : "");
    _Text_ChargeItem_Count->SetText(HeldPiecesText(held));
    SetLit(Button_Charge, held > 0);            // a press on the grey button says what is missing
    SetLit(Button_Enter, OwnClanUnique() != 0); // a press on the grey button says why
    ShowShare(info._i32Ranking, info._i32AllRank_Player);
}
// Writes rank * 100 / players, rounded down: rank 3 of 40 gives 300 / 40 = 7. The part stays
// hidden for the best player, for a player without a rank (below 1), and if there are no players.
void UICon_WorldBangPa::ShowShare(int rank, int players) {
    ShowPart(_Text_MyRanking_Per, rank > 1 && players > 0); // of the best player it would say "0%"
    // Also keeps the division below from dividing by zero.
    if (rank < 1 || players == 0) return;
    // The rank is widened before it is multiplied. In 32 bits, rank * 100 would overflow from rank
    // 21,474,837 on.
    const int64_t percent = rank == 1 ? 0 : int64_t{rank} * 100 / players;
    _Text_MyRanking_Per->SetText(Filled("UI.WORLDBANGPA.RANK.PER", std::to_string(percent)));
}

void UICon_WorldBangPa::SetTimeInfo(const SP_WORLDBANGPA_OPEN& info) {
    UIManager& windows = *UIManager::instance;
    if (const auto* item = FindItem(ChargeItem())) _Image_ChargeItem->SetSprite(windows.GetSprite(*item));
    // The message gives the time that is left, not a moment, so the server's present time is added
    // to get the end of the countdown. A value of 90 ends 90 after now. Each new message starts
    // the countdown again with its own value.
    untilBoss.Start(*this, CountDown::ServerNow() + info._ui32BossAppear_TimeStamp, [this](int64_t left) {
        CountDown::Write(_Text_BossAppear_Time, left,
                         left == 0 ? Words("UI.WORLDBANGPA.BOSS.IS_THERE") : BossBackText(left, BossBack::InContest));
    });
    // These two are written once for each message. Unlike the boss's time they don't run down on
    // the page between messages.
    _Text_Basic_Time->SetText(TimeLeftText(info._ui32Basic_TimeStamp, TimeForm::HoursAtMost));
    _Text_Charge_Time->SetText(TimeLeftText(info._ui32Charge_TimeStamp, TimeForm::HoursAtMost));
}
void UICon_WorldBangPa::SetInfoCon(const SP_WORLDBANGPA_OPEN& info) {
    const Ref<PC> own = OwnCharacter();
    // The own character may be absent; the name is then left empty and the other texts are still
    // filled.
    _Text_MyName->SetText(own ? PlayerText(own->userName) : "");
    _Text_MyServer->SetText(WithoutLeadingZeros(ServerText(Client().GetCurServer())));
    _Text_MyGrade->SetText(GetWorldBangPaGrade(info._i32GradeID));
    _Text_MyScore->SetText(Filled("UI.WORLDBANGPA.SCORE", ScoreText(info._i32Score)));
    _Text_MyRanking->SetText(Filled("UI.WORLDBANGPA.RANK", PlaceText(info._i32Ranking, PlaceAs::Number)));
}
// Grade 0 means that the player has none yet and gives NoneText. Grades 1 to 10 have a text each,
// so 7 reads "UI.WORLDBANGPA.GRADE.7". Any other number gives an empty text, so that no key
// without words is looked up.
std::string UICon_WorldBangPa::GetWorldBangPaGrade(int gradeID) {
    if (gradeID == 0) return NoneText;
    constexpr int Last = 10; // the highest grade that has a text
    return gradeID >= 1 && gradeID <= Last ? Words("UI.WORLDBANGPA.GRADE." + std::to_string(gradeID)) : "";
}

void UICon_WorldBangPa::SetBest(const WorldBangPa_CurStatus& status) {
    const std::string server = status._strBossKill_ServerName, clan = status._strBossKill_BangpaName,
                      master = status._strBossKill_MasterName;
    // One filled field is enough to count as a winner. Only if server, clan and master are all
    // empty does the "none" part take the place of the others.
    const bool hasClan = !server.empty() || !clan.empty() || !master.empty();
    ShowObjects(_List_HideObj_NoneList_BossKill, hasClan);
    ShowPart(_Obj_NoneList_BossKill, !hasClan);
    if (hasClan) {
        _Text_BossKillBangPa_Server->SetText(ServerText(server));
        _Text_BossKillBangPa_Name->SetText(ClanText(clan));
        PlayerLists::ShowClanMark(_Image_BossKillBangPa_Icon, status._i32BossKill_BangpaIcon_ID);
    }
    const std::string bestServer = status._strRankPlayer_ServerName, best = status._strRankPlayer_Name;
    const bool hasPlayer = !bestServer.empty() || !best.empty();
    ShowObjects(_List_HideObj_NoneList_RankPlayer, hasPlayer);
    ShowPart(_Obj_NoneList_RankPlayer, !hasPlayer);
    if (!hasPlayer) return;
    _Text_RankPlayer_Server->SetText(ServerText(bestServer));
    _Text_RankPlayer_Name->SetText(PlayerText(best));
}

// A reward is either an item, or a picture with a text. In the table "0" stands for no picture and no text.
enum class RewardLook { Hidden, Blank, Picture, Item };
// Decides how a reward looks, and the order of the checks matters. Item 0, count 0 and both texts
// "0" give Hidden. Item 5, count 3 and both texts "0" give Item, if the item table knows 5. Item 0
// and count 0 with a picture give Picture. Item 0 with count 3 gives Blank.
static RewardLook LookOf(const _TextData_WorldBangPaRewardInfo& rewards, int place) {
    const int item = rewards._i32ItmeID[place], count = rewards._i32ItemCnt[place];
    const bool namesPicture = rewards._strItemImage[place] != "0" || rewards._strItemName[place] != "0";
    const bool namesItem = item != 0 || count != 0;
    if (!namesPicture && !namesItem) return RewardLook::Hidden;
    // Comes before the other cases, so an unknown item hides the row even if the row also names a
    // picture. It also guarantees that Item is returned only for an index that FindItem finds.
    if (item != 0 && !FindItem(item)) return RewardLook::Hidden;
    if (!namesItem) return RewardLook::Picture;
    if (!namesPicture && item != 0 && count != 0) return RewardLook::Item;
    return RewardLook::Blank; // the row contradicts itself: it names both, or an item without a count
}
void ListItem_WorldBangPa_Reward::SetListItem(const _TextData_WorldBangPaRewardInfo& rewards, int place) {
    const RewardLook look = LookOf(rewards, place);
    // A Blank reward leaves the row itself active but shows neither the picture nor the icon.
    Object().SetActive(look != RewardLook::Hidden);
    ShowPart(_Obj_ItmeImage_Parent, look == RewardLook::Picture);
    ShowPart(_Obj_ItemIcon_Parent, look == RewardLook::Item);
    if (look == RewardLook::Picture) {
        _Image_ItemImage->SetSprite(
            UIManager::instance->GetSprite(rewards._strItemImage[place], AtlasType::BundleIconAtlas));
        _Text_ItemName->SetText(rewards._strItemName[place]);
    }
    if (look == RewardLook::Item) {
        const int item = rewards._i32ItmeID[place];
        const bool isBound = rewards._bItemBoundType[place];
        _Obj_ItemIcon->SetItemIcon(item, isBound);
        // FindItem can't give null here, because LookOf has already found this item.
        _Text_ItemName->SetText(FindItem(item)->GetName(isBound));
    }
}

// --- Buttons

void UICon_WorldBangPa::ClickEnter() {
    Game().networkMain->ClickEnter_WorldBangPa();
}
// Looks for a stack of the charge item in the inventory, and shows a toast if there is none. A
// single piece is used at once. A stack of, say, 5 goes to Confirm_ItemUse_Qtx first if the item
// is a consumable; one of another kind is used directly.
void UICon_WorldBangPa::ClickCharge() {
    const int index = ChargeItem();
    const uint64_t unique = index != 0 ? Game().GetItemUnique(index) : 0;
    const auto stack = unique != 0 ? Game().inventoryItems_New.Get(unique) : nullptr;
    // Covers three cases in one: no charge item is defined, the player holds none, or the stack is
    // empty.
    if (!stack || stack->qtx < 1) return ToastWords("UI.WORLDBANGPA.NOCHARGE.ITEM");
    const auto* item = FindItem(index);
    if (stack->qtx != 1 && item && item->iItem_BaseType == ToInt(ItemBaseType::Consumable))
        return UIManager::instance->Confirm_ItemUse_Qtx(stack);
    Game().networkMain->SendItemUse_New(index, unique, false);
}
void UICon_WorldBangPa::ClickGradeCon() {
    _Obj_GradeCon->Open();
}
void UICon_WorldBangPa::ClickRanking() {
    _Obj_RankingCon->Open();
}
void UICon_WorldBangPa::ClickGuide() {
    const List<int>& talks = TextDataHolder::GetTextData_Define()._List_i32_WorldBangPa_Guide_TalkIndex;
    // With no talks in the defines, the button does nothing.
    if (!talks.Empty()) UIManager::instance->NpcTalkUIContainer_->NpcTalkStart_Many(talks, nullptr);
}

// --- The ranking

void UICon_WorldBangPa_Ranking::Open() {
    UICon::Open();
    Object().SetActive(true);
    // Goes through the same check as a press on the tab. If an earlier ranking request is still
    // running, no new one is sent and the tabs stay as they were.
    ClickMainTab(CP_WORLDBANGPA_RANKING::ThisTime);
}
void UICon_WorldBangPa_Ranking::ClickMainTab(int tab) {
    using Ranking = CP_WORLDBANGPA_RANKING;
    // The answer doesn't say which ranking it contains, so only one request may run at a time.
    if (MustWaitFor(Ranking::ProtocolId)) return;
    // Painted only after the check above, so the marked tab stays the one whose ranking was asked
    // for last.
    PaintTabs(_Text_MainTab, Img_selected, tab);
    // Only these two tabs have a ranking; any other number just repaints the tabs.
    if (tab == Ranking::ThisTime || tab == Ranking::LastTime) Game().networkMain->ClickRanking_WorldBangPa(tab);
}
// Entries without a player name are skipped and the next one moves up: for "A", "", "B" rows 0 and
// 1 are filled. Entries beyond the last row are dropped. The place written in a row comes from the
// entry, not from the row's position.
void UICon_WorldBangPa_Ranking::SetListItem(std::span<const WorldBangPa_Ranking> info) {
    int shown = 0;
    for (const WorldBangPa_Ranking& who : info)
        if (!std::string(who._strPlayerName).empty() && _ListItem_Rankng.Has(shown))
            _ListItem_Rankng[shown++]->SetListItem(who);
    // Runs over all rows, also the unfilled ones, so that no row of a longer ranking shown before
    // stays visible.
    for (int i = 0; i < _ListItem_Rankng.Count(); ++i) ShowPart(_ListItem_Rankng[i], i < shown);
    ShowPart(_Obj_NoneList, shown == 0);
}
void ListItem_WorldBangPa_Ranking::SetListItem(const WorldBangPa_Ranking& who) {
    const std::string name = who._strPlayerName, clan = who._strBangPaName;
    // The player's own row is recognised by the name alone.
    PlayerLists::MarkOwn(OwnGround, {.Name = name});
    PlayerLists::ShowPlace(_Text_Rank, who._i32Rank);
    _Text_PlayerName->SetText(PlayerText(name));
    _Text_ServerName->SetText(ServerText(who._strServerName.Text()));
    _Text_BangPaName->SetText(ClanText(clan, NoneText));
    _Text_Score->SetText(ScoreText(int{who._i32Score}));
}
