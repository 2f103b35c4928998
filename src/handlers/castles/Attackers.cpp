// Clans that declare an attack on this server's castle, and the taxes of a castle's owner.
#include "handlers/castles/CastlePackets.h"

#include "engine/TextTools.h"
#include "game/records/CastleRecords.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "handlers/Receives.h"
#include "handlers/castles/Battles.h"
#include "handlers/clans/Shared.h"
#include "protocol/Castles.h"
#include "protocol/enums/CastleBattles.h"
#include "ui/castles/UICon_Castle.h"
#include "ui/clans/MunpaManagementCon.h"
#include "ui/clans/UICon_Munpa.h"

void CastlePackets::ReceiveTavrinCastleIDeclareList(const SP_TAVRIN_CASTLE_DECLARE_LIST& packet) {
    // A new list takes the place of the old one, so nothing of an earlier answer remains. It must
    // be stored before the window is called, because that call passes no data.
    Game()._stDeclareInfo =
        std::make_shared<List<stDeclareInfo>>(packet.stDeclareInfo.begin(), packet.stDeclareInfo.end());
    if (const auto window = CastleWindow()) window->SettingDeClareList();
}

void CastlePackets::ReceiveTavrinCastleDeclareUI(const SP_TAVRIN_CASTLE_DECLARE_UI& packet) {
    // The number of declarations goes straight to the window and isn't kept here: if the window
    // has been closed meanwhile, the answer has no further effect.
    if (!TellIfRefused(packet.i32Result))
        if (const auto window = CastleWindow()) window->ReceiveProclamation(packet.i32CurretDeclareCnt);
}

void CastlePackets::ReceiveTavrinCastleDeclare(const SP_TAVRIN_CASTLE_DECLARE& packet) {
    if (TellIfRefused(packet.i32Result)) return;
    // Reached only for an accepted declaration, so a refused one leaves the clan's money as it
    // was.
    SetClanMoney(Game().munpa_Dia, packet.i64MunpaCoin);
}

// --- What a clan earns with its castles

static void ShowToOwner() {
    // Both castle records lead here after they have been filled, whichever of the two has changed.
    if (const auto window = ClanWindow()) window->MunpaManageCon->SetListItemCastle();
}
void CastlePackets::ReceiveTavrinCastleMunpaInfo(const SP_MUNPA_CASTLE_INFO& packet) {
    // The first message creates the record; later ones fill the same object again.
    Made(Game()._MunpaCastleData).CopyData(packet);
    ShowToOwner();
}
void CastlePackets::ReceiveWorldCastleMunpaInfo(const SP_MUNPA_WORLD_CASTLE_INFO& packet) {
    Made(Game()._MunpaWorldCastleData).CopyData(packet);
    // Must follow CopyData, since it works with the record that has just been filled.
    KeepWorldCastle(*Game()._MunpaWorldCastleData);
    ShowToOwner();
}

// The answer doesn't repeat what was set, so the request has kept it in the game's state.
void CastlePackets::ReceiveTavrinCastleSeetingTariff(const SP_MUNPA_SETTING_CASTLE_TARIFF& packet) {
    if (TellIfRefused(packet.i32Reuslt)) return;
    GameMain& game = Game();
    const int index = game._iTariffCastleIndex;
    // The castle comes from the request, not from the answer: HomeCastle means this server's
    // record, any other index that of the servers' castle. Made also covers an answer that arrives
    // before the record exists.
    const CastleInfoData& castle = Made(index == HomeCastle ? game._MunpaCastleData : game._MunpaWorldCastleData);
    const bool isGold = game._iTariffCostType == TariffMoney::Gold;
    // Gold selects the Dia tariff here and the name Total_Dia below; any other type selects the
    // Yepjeon tariff and Money_Coin. Both choices must stay in step, or the message would name the
    // wrong currency.
    const int tariff = isGold ? castle.i32TempCastleDiaTariff : castle.i32TempCastleYepjeonTariff;
    UIManager::instance->ConfirmWin_Type1(
        enum_BtnType::OneBtn, {},
        {.Content = GameMain::GetTranslationFile(
             "UI.CASTLE_TARIFF.SUCCESS_CONTENT", {"<CASTLENAME>", "<COSTTYPE>", "<COST>"},
             {NameOfCastle(index), Words(isGold ? "SYSTEM.COIN_TYPE.Total_Dia" : "SYSTEM.Money_Coin"),
              TaxInText(tariff)}),
         .Title = Words("UI.CASTLE_TARIFF.SUCCESS_TITLE")});
}

void CastlePackets::ReceiveTavrinCastleTariffDistribution(const SP_MUNPA_CASTLE_TARIFF_DISTRIBUTION& packet) {
    // The returned value isn't needed, as nothing follows an accepted request here.
    TellIfRefused(packet.i32Reuslt);
}

// Connects the handlers during static initialisation, each by the type of its parameter. A new
// handler needs an entry in such a list to be called.
static const Receives<&CastlePackets::ReceiveTavrinCastleIDeclareList, &CastlePackets::ReceiveTavrinCastleDeclareUI,
                      &CastlePackets::ReceiveTavrinCastleDeclare, &CastlePackets::ReceiveTavrinCastleMunpaInfo,
                      &CastlePackets::ReceiveWorldCastleMunpaInfo, &CastlePackets::ReceiveTavrinCastleSeetingTariff,
                      &CastlePackets::ReceiveTavrinCastleTariffDistribution>
    attackersMessages;
