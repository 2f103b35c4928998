// The allies and enemies of the own clan, and the marks of clans.
#include "handlers/clans/ClanPackets.h"

#include "engine/TextTools.h"
#include "game/GameScreen.h"
#include "game/records/Clans.h"
#include "game/texts/PlayerText.h"
#include "game/texts/Words.h"
#include "handlers/Receives.h"
#include "handlers/clans/Shared.h"
#include "protocol/Clans.h"
#include "protocol/enums/ClanActions.h"
#include "protocol/enums/Hud.h"
#include "ui/clans/Control_MunpaMarkChange.h"
#include "ui/clans/MunpaInfoCon.h"
#include "ui/clans/MunpaListCon.h"
#include "ui/clans/MunpaManagementCon.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

using Clans = Dictionary<uint32_t, std::shared_ptr<MunpaData_Simple>>;

// False when it is there already.
static bool Add(Clans& clans, const MunpaData_Simple& clan) {
    if (clan.munpaUnique == 0 || clans.Contains(clan.munpaUnique)) return false;
    clans.Add(clan.munpaUnique, std::make_shared<MunpaData_Simple>(clan));
    return true;
}

void ClanPackets::ReceiveMunpaAllianceInfo(const SP_Munpa_AllianceInfo& packet) {
    const auto fill = [](Clans& clans, std::span<const MunpaList_Simple> slots) {
        clans.Clear();
        for (const MunpaList_Simple& slot : slots)
            Add(clans, {slot.i32Type, slot.uMUnique, slot.name, slot.masterName, slot.markIDX});
    };
    GameMain& game = Game();
    fill(game.dicAllianceMunpaData, packet.MunpaList_Alliance);
    fill(game.dicEnemyMunpaData, packet.MunpaList_Enemy);
    fill(game.dicRequestMunpaData, packet.MunpaList_Request);
    ClanMatters::Update_Munpa(ClanMatter::AllianceRequest, false); // it waits still, when others have asked
    RefreshClanMarks();
}

void ClanPackets::ReceiveMunpaAlliance(const SP_Munpa_Alliance& packet) {
    if (packet.iResult != 0) return MunpaError(packet.iResult);
    MunpaAllianceResult(packet);
}

void ClanPackets::MunpaAllianceResult(const SP_Munpa_Alliance& packet) {
    GameMain& game = Game();
    const int type = packet.iType;
    const uint32_t unique = packet.uTargetUnique;
    const std::string name = packet.name;
    const bool isForUs = packet.broadcast == 0; // else all of the server hear of it
    const Ref<UICon_Munpa> window = ClanWindow();
    constexpr int Own = 0, Received = 1; // whose request it is
    const MunpaData_Simple clan{type == AllianceNews::WasAsked ? Received : Own, unique, name, packet.masterName,
                                packet.IDisposition};
    const auto message = [&name](const char* key) {
        return ReplaceAll(GameMain::GetTranslationFile(key), "<BANGPA_NAME>", PlayerText(name));
    };
    const auto tell = [&](const char* key) {
        if (isForUs) GameScreen::Toast(message(key), true);
    };
    const auto showRelations = [&] {
        if (window) window->MunpaInfoCon->UpdateAllianceTab();
    };
    const auto endRequest = [&] {
        game.dicRequestMunpaData.Remove(unique);
        showRelations();
        ClanMatters::Update_Munpa(ClanMatter::AllianceRequest, false);
    };
    const auto endRelation = [&](Clans& clans, const char* key) {
        if (!clans.Remove(unique)) return;
        tell(key);
        showRelations();
    };

    switch (type) {
    case AllianceNews::HasAsked:
        if (Add(game.dicRequestMunpaData, clan)) tell("UI.MUNPA.ALLIANCE.MSG.1");
        break;
    case AllianceNews::WasAsked:
        if (!Add(game.dicRequestMunpaData, clan)) break;
        showRelations();
        // Those who lead the clan are asked at once, unless they decide about a party: its window has the answers, too.
        if (isForUs && !UIManager::instance->IsUIConActive(enum_UICon::UICon_ConfirmWin_Party))
            UIManager::instance->ConfirmWin_Party(PartyUIState::MunpaAllianceAsk, name, unique);
        break;
    case AllianceNews::Allied:
        if (Add(game.dicAllianceMunpaData, clan) && isForUs)
            UIManager::instance->ConfirmWin_Type1(
                enum_BtnType::OneBtn, [](auto&&...) {}, message("UI.MUNPA.ALLIANCE.MSG.2"));
        endRequest();
        break;
    case AllianceNews::Withdrawn:
    case AllianceNews::TurnedDown: endRequest(); break;
    case AllianceNews::AllianceEnded: endRelation(game.dicAllianceMunpaData, "UI.MUNPA.ALLIANCE.MSG.3"); break;
    case AllianceNews::PeaceMade: endRelation(game.dicEnemyMunpaData, "UI.MUNPA.ALLIANCE.MSG.5"); break;
    case AllianceNews::Hostile:
        if (!Add(game.dicEnemyMunpaData, clan)) break;
        tell("UI.MUNPA.ALLIANCE.MSG.4");
        if (window) window->MunpaListCon->SetAlliance(unique);
        showRelations();
        break;
    }
    RefreshClanMarks();
}

// --- Marks

void ClanPackets::ReceiveMunpaSymbolChange(const SP_MUNPA_SYMBOL_CHANGE& packet) {
    if (TellIfRefused(packet._i32Result)) return;
    ToastWords("NetworkProcess.ReceiveMunpaSymbolChange.766.60", true);
    const auto window = LoadedClanWindow();
    if (!window) return;
    window->MunpaInfoCon->MunpaMarkUpdate(packet);
    window->MunpaManageCon->control_MunpaMark->Close();
    window->MunpaManageCon->MarkUpdate();
}

void ClanPackets::ReceiveMunpaSymbolAppear(const SP_MUNPA_SYMBOL_APPEAR& packet) {
    const Ref<PC> player = FindCharacter(packet._dwFieldUnique).As<PC>();
    if (!player || !player->munpaInfo) return;
    player->munpaInfo->MunpaSymbolInfo = packet._stSymbolInfo;
    player->SetMunpaMark();
}

void ClanPackets::ReceiveMunpaCustomSymbolCheck(const SP_MUNPA_CUSTUM_SYMBOL_CHECK& packet) {
    if (TellIfRefused(packet._i32Result)) return;
    if (const auto window = LoadedClanWindow()) window->MunpaManageCon->control_MunpaMark->CustomAvailableResult();
}

static const Receives<&ClanPackets::ReceiveMunpaAllianceInfo, &ClanPackets::ReceiveMunpaAlliance,
                      &ClanPackets::ReceiveMunpaSymbolChange, &ClanPackets::ReceiveMunpaSymbolAppear,
                      &ClanPackets::ReceiveMunpaCustomSymbolCheck>
    relationsMessages;
