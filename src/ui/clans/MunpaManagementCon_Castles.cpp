// The castles that clans fight for: one of the server, one that the clans of all servers fight for.
#include "ui/clans/MunpaManagementCon.h"

#include "engine/Numbers.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/CastleRecords.h"
#include "game/rules/ClanStanding.h"
#include "game/texts/ClanText.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/enums/CastleBattles.h"
#include "protocol/enums/Hud.h"
#include "tables/TextDataHolder.h"
#include "tables/castles/TextData_CastleInfo_New.h"
#include "ui/castles/CastleOwner.h"
#include "ui/clans/ListItem_MunpaCastle.h"
#include "ui/clans/UICon_Munpa.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/CountDown.h"
#include "ui/framework/UIManager.h"

COMPONENT(ListItem_MunpaCastle, ListItem,
          FIELDS(_Image_MarkOut, _Image_MarkIn, _Text_CastleName, _Text_MunpaName, _Text_MunpaMaster, _Text_CastleGold,
                 _Text_CastleDia),
          ACTIONS(ClickListItem))

namespace {
// Links rows and castles in both directions: SetListItemCastle goes from a row to its castle,
// SetCastleInfoData from a castle's type back to its row. The order must match that of
// _List_MunpaCastle, and each row there needs an entry here.
const List<int> castlesOfRows{HomeCastle, CastleOfServers}; // of the list, from above

// Gives null for a castle that the server hasn't described yet and for any other index, so callers
// must test the result. The data belong to the game's state; the pointer is only for use at once.
const CastleInfoData* KnownCastle(int index) {
    const CastleState& known = Game();
    if (index == HomeCastle) return known._MunpaCastleData.get();
    if (index == CastleOfServers) return known._MunpaWorldCastleData.get();
    return nullptr;
}
} // namespace

void MunpaManagementCon::SetListItemCastle() {
    for (int i = 0; i < _List_MunpaCastle.Count(); ++i) {
        const CastleInfoData* castle = KnownCastle(castlesOfRows[i]);
        // A row without data is hidden and appears with a later call, once its castle is known.
        ShowPart(_List_MunpaCastle[i], castle != nullptr);
        if (castle) _List_MunpaCastle[i]->SetListItem(*castle);
    }
    // Draws the details again as well, so that they don't fall behind the rows when new data have
    // come.
    if (const CastleInfoData* chosen = KnownCastle(_iCastleIndex)) SetCastleInfoData(*chosen);
}
void ListItem_MunpaCastle::SetListItem(const CastleInfoData& data) {
    const stCastleSaveInfo& castle = data.stSaveData;
    Object().SetActive(true);
    // Stored before the table is asked, so that a press on the row chooses the right castle even
    // if the table has no entry for it.
    _iCastleIndex = castle._i32CastleIndex;
    const auto* row = TextDataHolder::GetTextData_CastleInfo_New().Find(_iCastleIndex);
    if (!row) return;
    _Text_CastleName->SetText(row->Name());
    ShowCastleOwner(castle, _Text_MunpaName, _Image_MarkIn, _Image_MarkOut, "");
    _Text_MunpaMaster->SetText(MasterText(castle._wcOwnerCharName.Text()));
    // The names cross over here: the balance called Dia is written as the cost type Gold, and the
    // one called Yepjeon, in the field named Gold, as Coin. SetCastleInfoData does the same.
    _Text_CastleDia->SetText(MoneyText(data.i64CastleDiaBalance, enum_CostType::Gold));
    _Text_CastleGold->SetText(MoneyText(data.i64CastleYepjeonBalance, enum_CostType::Coin));
}
void ListItem_MunpaCastle::ClickListItem() {
    UICon_Munpa::Window().MunpaManageCon->ClickCastle(_iCastleIndex);
}
void MunpaManagementCon::ClickCastle(int iCastleIndex) {
    // The choice is stored even if nothing is known about the castle. The old details then stay
    // until SetListItemCastle runs with the data there.
    _iCastleIndex = iCastleIndex;
    if (const CastleInfoData* castle = KnownCastle(iCastleIndex)) SetCastleInfoData(*castle);
}

// Also false for castles that the server hasn't described yet: then the server decides about the request.
static bool IsOfOthers(int castleIndex) {
    const CastleInfoData* castle = KnownCastle(castleIndex);
    return castle && !IsOwnClan(castle->stSaveData._ui32OwnerClanunique);
}

void MunpaManagementCon::SetCastleInfoData(const CastleInfoData& CastleData) {
    const stCastleSaveInfo& castle = CastleData.stSaveData;
    const auto* row = TextDataHolder::GetTextData_CastleInfo_New().Find(castle._i32CastleIndex);
    if (!row) return;
    _Text_CastleName->SetText(row->Name());
    // Finds the row by the castle's type: HomeCastle gives place 0, CastleOfServers place 1.
    // Without such a row, the selection and the two tariff fields below stay as they are.
    if (const int place = castlesOfRows.IndexOf(row->iCastle_Type); _List_MunpaCastle.Has(place)) {
        // There is a single selection object, which moves from row to row as a child of the chosen
        // one. Its position is set to zero afterwards so that it doesn't keep an offset from
        // before.
        _SelectCastle->SetParent(&_List_MunpaCastle[place]->Object(), Keep::Local);
        _SelectCastle->Rectangle()->SetAnchoredPosition({});
        _SelectCastle->SetActive(true);
        // Exactly one of these two is visible: the home castle shows its tariff, the other one the
        // note in its place. The hidden tariff text is still filled in below, which does no harm.
        ShowPart(_Text_TariffGold, row->iCastle_Type == HomeCastle);
        // This castle collects its tariff in diamonds only.
        ShowPart(Text_NoTariffGold, row->iCastle_Type != HomeCastle);
    }
    // Worked out once, so that the countdown and its first text start from the same number of
    // seconds.
    const int64_t untilBattle = CountDown::SecondsUntil(CastleData.ui32BattleStartTimeStmap);
    CountDown::Write(_Text_CastleDay, untilBattle, TimeLeftText(untilBattle, TimeForm::UntilBattle));
    _Text_MunpaT->SetText(Words("UI.MUNPA_CASTLEINFO.MUNPA_NAME"));
    ShowCastleOwner(castle, _Text_Munpa, _Image_CastleMunpaMarkIn, _Image_CastleMunpaMarkOut, "");
    _Text_MunpaMasterT->SetText(Words("UI.MUNPA_CASTLEINFO.MASTER_NAME"));
    _Text_Master->SetText(MasterText(castle._wcOwnerCharName.Text()));
    _Text_TariffT->SetText(Words("UI.MUNPA_CASTLEINFO.TARIFF"));
    _Text_TariffDia->SetText(TaxText(CastleData.i32CastleDiaTariff));
    _Text_TariffGold->SetText(TaxText(CastleData.i32CastleYepjeonTariff));
    _Text_Cumulative->SetText(Words("UI.MUNPA_CASTLEINFO.CUMULATIVE"));
    _Text_CumulativeDia->SetText(MoneyText(CastleData.i64CastleDiaBalance, enum_CostType::Gold));
    _Text_CumulativeGold->SetText(MoneyText(CastleData.i64CastleYepjeonBalance, enum_CostType::Coin));
    _Text_UseDia->SetText(MoneyText(CastleData.i64UseDiaBalance, enum_CostType::Gold));
    _Text_UseGold->SetText(MoneyText(CastleData.i64UseYepjeonBalance, enum_CostType::Coin));
    // Tests the castle that was just drawn, by the same rule that ClickCastleTariff applies to the
    // chosen one.
    SetLit(Button_Tariff, !IsOfOthers(castle._i32CastleIndex)); // a press says why it isn't possible
}

void MunpaManagementCon::ClickCastleTariff() {
    // Tested again at the press, because the darkened button still takes touches and has to give
    // the reason.
    if (IsOfOthers(_iCastleIndex)) return ToastWords("UI.CASTLE_TARIFF.NOT_OWNER_ERROR");
    UIManager::instance->Confirm_CastleTariff(_iCastleIndex);
}
void MunpaManagementCon::ClickCastleDistribution() {
    // Works on the castle chosen last; ClickSubTab makes that the home castle each time the
    // castles tab is opened.
    UIManager::instance->Confirm_CastleDistribution(_iCastleIndex);
}
