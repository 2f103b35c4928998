/*
 * Shows the castles with their owners and taxes, the data of a pressed castle, and a part for the
 * levels of its buildings. Open fills the rows from the castles that Game() already holds, or else
 * requests them and the clan's data from the server. The Result methods only copy what is stored
 * in Game() to the screen, so the data must be there before they are called. A pressed row hands
 * its number to the panel, which looks the castle up again both in the game's data and in the
 * table.
 */
#include "ui/castles/CastleCon_Tax.h"

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/Clans.h"
#include "net/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/castles/TextData_CastleInfo.h"
#include "ui/framework/PlayerText.h"
#include "ui/framework/ShowPart.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/Words.h"

COMPONENT(ListItem_CastleCon_Tax, Component,
          FIELDS(Image_Castle, Image_Munpa, Text_Catle_Name, Text_Catle_State, Text_OwnerMunpa, Text_Tax, Text_WarTime),
          ACTIONS(ClickListItem))
COMPONENT(CastleCon_Tax, Component,
          FIELDS(listItem_CastleCon_Taxes, Text_CastleName, Text_DefenseCount, Text_MunpaName, Text_TradeTax,
                 Text_LocalTax, Text_SinMul, Text_GongJak, Text_Asur, Text_YuenMu, Text_Reward_Win_Gold,
                 Text_Reward_Win_Money, Text_Reward_KeepWin_Gold, Text_Reward_KeepWin_Money, CastleCon_Tax_ManageMent,
                 Text_Munpa_Gold, Text_Munpa_Money, Text_BuildingItem_Value, Text_Level_SinMul, Text_Level_Gongjak,
                 Text_Level_Asur, Text_Level_YuenMu, Text_Level_Selected, Text_EffectLevel_Currunt,
                 Text_EffectLevel_After, Text_UpgradePrice_Gold, Text_UpgradePrice_Structure),
          ACTIONS(Open, Close, ClickListItem, Click_ManageMent, Click_ManageMent_Item, Click_Upgrade))

namespace {
// Null if the table has no such castle; the callers check for it.
const _TextData_CastleInfo* Row(int index) {
    return TextDataHolder::GetTextData_CastleInfo().m_dicTextData_CastleInfo.Get(index);
}
} // namespace

void ListItem_CastleCon_Tax::ClickListItem() {
    // The row only knows its number, so it looks for the panel among its parents.
    if (const auto panel = Object().GetComponentInParent<CastleCon_Tax>()) panel->ClickListItem(iCastleID);
}

void CastleCon_Tax::Open() {
    constexpr int Own = 1;
    // With castles at hand nothing is requested. Otherwise the rows stay as they are until
    // CastleInfoResult is called.
    if (!Game().dic_Castle.Empty()) return CastleInfoResult();
    Game().networkMain->GetCastleInfo();
    Game().networkMain->GetMunpaInfo(Own);
}
// Also drops the chosen castle and building, so that the next opening doesn't start with them.
void CastleCon_Tax::Close() {
    Seleted_Castle_Index = 0;
    Seleted_BuffType = enum_CastleBuffType::Null;
    Object().SetActive(false);
}

// Anything below 1 gives the text without a number. From 1 on the number stands before the words:
// 3 gives "3회 수성 성공" in the source text.
std::string CastleCon_Tax::MakeCastleState(int Time) {
    return Time < 1 ? Words("CastleCon_Tax.MakeCastleState.209.20", "빈 주인")
                    : std::to_string(Time) + Words("CastleCon_Tax.MakeCastleState.205.38", "회 수성 성공");
}

void CastleCon_Tax::CastleInfoResult() {
    // Counts the filled rows, not the castles. If the second of three castles has no entry in the
    // table, the third takes row 1 and no gap is left. Castles beyond the last row are skipped,
    // and rows beyond the last castle keep what they show.
    int next = 0;
    for (const auto& [index, castle] : Game().dic_Castle) {
        const _TextData_CastleInfo* info = Row(index);
        if (!info || !castle || !listItem_CastleCon_Taxes.Has(next)) continue;
        ListItem_CastleCon_Tax& row = *listItem_CastleCon_Taxes[next++];
        // A negative count marks a castle without an owner, whose clan name, mark and state are
        // then left out; 0 already counts as owned.
        const bool isOwned = castle->iDefenseSucCnt >= 0;
        // The place of a row says nothing about its castle, so the row keeps the number for
        // ClickListItem.
        row.iCastleID = info->iCastle_Index;
        row.Text_Catle_Name->SetText(info->strCastle_Name);
        row.Image_Castle->SetSprite(UIManager::instance->GetSprite(info->strCastle_Icon, AtlasType::PictureUIAtlas));
        // A rate of 10 with a tribute of 5 gives "10% /  5 %".
        row.Text_Tax->SetText(fmt::format("{}% /  {} %", castle->iTaxRate, castle->iTaxRate_Tribute));
        row.Text_Catle_State->SetText(MakeCastleState(castle->iDefenseSucCnt));
        row.Text_OwnerMunpa->SetText(isOwned ? PlayerText(castle->m_MunpaSimpleInfo.strName) : "");
        const auto mark = UIManager::instance->GetMunpaIcon(castle->m_MunpaSimpleInfo.iMarkIDX);
        // An owned castle may still have no picture for its mark; the image is then hidden instead
        // of drawn empty.
        ShowPart(row.Image_Munpa, isOwned && mark);
        row.Image_Munpa->SetSprite(mark);
        ShowPart(row.Text_Catle_State, isOwned);
    }
}
void CastleCon_Tax::MunpaInfoResult() {
    Text_Munpa_Gold->SetText(std::to_string(Game().munpa_Dia));
    Text_Munpa_Money->SetText(std::to_string(Game().munpa_Coin));
    Text_BuildingItem_Value->SetText(Words("CastleCon_Tax.MunpaInfoResult.155.40", "서버에서 받음"));
}

void CastleCon_Tax::ClickListItem(int iCastleID) {
    const auto castle = Game().dic_Castle.Get(iCastleID);
    const _TextData_CastleInfo* info = Row(iCastleID);
    // Checked before any label is written, so a castle that is unknown to the game or the table
    // closes the panel instead of leaving it half filled.
    if (!castle || !info) {
        Close();
        return Log::Error("There is no castle {}", iCastleID);
    }
    Text_CastleName->SetText(info->strCastle_Name);
    Text_DefenseCount->SetText(MakeCastleState(castle->iDefenseSucCnt));
    Text_MunpaName->SetText(PlayerText(castle->m_MunpaSimpleInfo.strMasterName));
    Text_TradeTax->SetText(fmt::format("{}%", castle->iTaxRate));
    Text_LocalTax->SetText(fmt::format("{}%", castle->iTaxRate_Tribute));
    Text_SinMul->SetText(Words("CastleCon_Tax.ClickListItem.192.28", "더미레벨"));
    Text_GongJak->SetText(Words("CastleCon_Tax.ClickListItem.193.29", "더미레벨"));
    Text_Asur->SetText(Words("CastleCon_Tax.ClickListItem.194.26", "더미레벨"));
    Text_YuenMu->SetText(Words("CastleCon_Tax.ClickListItem.195.28", "더미레벨"));
    Text_Reward_Win_Gold->SetText(Words("CastleCon_Tax.ClickListItem.196.37", "더미보상"));
    Text_Reward_Win_Money->SetText(Words("CastleCon_Tax.ClickListItem.197.38", "더미보상"));
    Text_Reward_KeepWin_Gold->SetText(Words("CastleCon_Tax.ClickListItem.198.41", "더미보상"));
    Text_Reward_KeepWin_Money->SetText(Words("CastleCon_Tax.ClickListItem.199.42", "더미보상"));
}

// --- The buildings

void CastleCon_Tax::Click_ManageMent() {
    ShowManagement(!IsShown(CastleCon_Tax_ManageMent));
}
// Seleted_Castle_Index must be the number of a castle in dic_Castle; otherwise the whole panel
// closes, not just this part. Hiding returns before that check, so it works without a chosen
// castle.
void CastleCon_Tax::ShowManagement(bool on) {
    ShowPart(CastleCon_Tax_ManageMent, on);
    if (!on) return;
    if (!Game().dic_Castle.Get(Seleted_Castle_Index)) {
        Close();
        return Log::Error("There is no castle {} to manage", Seleted_Castle_Index);
    }
    // The type of a building is also its index in Castle_Buff_Level.
    const auto level = [this](enum_CastleBuffType type) { return std::to_string(Castle_Buff_Level[ToInt(type)]); };
    using enum enum_CastleBuffType;
    Text_Level_Asur->SetText(Words("CastleCon_Tax.Click_ManageMent.244.32", "아서원 레벨") + level(Asur));
    Text_Level_Gongjak->SetText(Words("CastleCon_Tax.Click_ManageMent.245.35", "공작소 레벨") + level(GongJak));
    Text_Level_SinMul->SetText(Words("CastleCon_Tax.Click_ManageMent.246.34", "신물관 레벨") + level(SinMol));
    Text_Level_YuenMu->SetText(Words("CastleCon_Tax.Click_ManageMent.247.34", "연무관 레벨") + level(YuenMu));
    // Chooses a building right away, so that the labels for the selected one don't show what was
    // chosen the last time.
    Click_ManageMent_Item(ToInt(SinMol));
    Text_Munpa_Gold->SetText(Words("CastleCon_Tax.Click_ManageMent.251.32", "문파골드"));
    Text_Munpa_Money->SetText(Words("CastleCon_Tax.Click_ManageMent.252.33", "문파엽전"));
    Text_BuildingItem_Value->SetText(Words("CastleCon_Tax.Click_ManageMent.253.40", "문파건축제"));
}

void CastleCon_Tax::Click_ManageMent_Item(int Type) {
    using enum enum_CastleBuffType;
    // A number outside the types hides the part for the buildings. This can't go round in circles,
    // although ShowManagement calls this method too: with false it returns before that call.
    if (Type < 0 || Type > ToInt(Null)) return ShowManagement(false);
    Seleted_BuffType = enum_CastleBuffType{Type};
    // Type is the index here, so the order must follow the numbers of enum_CastleBuffType, and
    // each type below Null needs an entry.
    const auto names = std::to_array<std::pair<const char*, const char*>>(
        {{"270.53", "신물관"}, {"273.54", "공작관"}, {"276.51", "아서관"}, {"279.53", "연무관"}});
    // Null has no building of its own and shows the first one, while Seleted_BuffType stays Null.
    const size_t building = Seleted_BuffType == Null ? 0 : static_cast<size_t>(Type);
    const int level = Castle_Buff_Level[building];
    const auto text = [](const char* place, const char* source) {
        // Joins the key of the text from two parts: "270.53" becomes
        // "CastleCon_Tax.Click_ManageMent_Item.270.53".
        return Words(std::string("CastleCon_Tax.Click_ManageMent_Item.") + place, source);
    };
    Text_Level_Selected->SetText(text(names[building].first, names[building].second) + std::to_string(level) +
                                 text("284.51", "단계"));
    Text_EffectLevel_Currunt->SetText(std::to_string(level) + text("285.49", "단계"));
    // The level that an upgrade would reach: at level 3 the labels show 3 and 4.
    Text_EffectLevel_After->SetText(std::to_string(level + 1) + text("286.51", "단계"));
    Text_UpgradePrice_Gold->SetText(text("287.39", "골드 강화 비용"));
    Text_UpgradePrice_Structure->SetText(text("288.44", "건축제 강화 비용"));
}
void CastleCon_Tax::Click_Upgrade() {
    Log::Info("{}강화시도", EnumName(Seleted_BuffType));
}
