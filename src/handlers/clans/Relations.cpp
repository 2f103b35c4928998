// The allies and enemies of the own clan, and the marks of clans.
#include "handlers/clans/ClanPackets.h"

#include "engine/TextTools.h"
#include "game/GameScreen.h"
#include "game/News.h"
#include "game/records/ClanRecords.h"
#include "game/state/ClanMatters.h"
#include "game/state/OwnClanData.h"
#include "game/texts/ClanText.h"
#include "game/texts/Words.h"
#include "handlers/Receives.h"
#include "handlers/Refusals.h"
#include "handlers/clans/Shared.h"
#include "handlers/world/Shared.h"
#include "protocol/Clans.h"
#include "protocol/enums/ClanActions.h"
#include "protocol/enums/Hud.h"
#include "ui/clans/Control_MunpaMarkChange.h"
#include "ui/clans/MunpaListCon.h"
#include "ui/clans/MunpaManagementCon.h"
#include "ui/clans/UICon_Munpa.h"
#include "ui/framework/UIManager.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

using Clans = Dictionary<uint32_t, std::shared_ptr<MunpaData_Simple>>;

// Returns false if the clan is already in the list.
static bool Add(Clans& clans, const MunpaData_Simple& clan) {
    // A number of 0 is turned away too, so such slots of a packet never get into a list. For a
    // known clan the old entry stays as it is; its name and mark aren't updated.
    if (clan.munpaUnique == 0 || clans.Contains(clan.munpaUnique)) return false;
    // The list gets a copy of its own, which doesn't depend on the packet or the event it came
    // from.
    clans.Add(clan.munpaUnique, std::make_shared<MunpaData_Simple>(clan));
    return true;
}

// Allies, enemies or proposals have changed: windows are told, and the marks over heads follow.
static void ShowTies() {
    // Callers change the lists first and call this afterwards, so that whoever reacts to the news
    // finds the new state.
    News::Tell(Refresh::ClanTies);
    RefreshClanMarks();
}

void ClanPackets::ReceiveMunpaAllianceInfo(const SP_Munpa_AllianceInfo& packet) {
    const auto fill = [](Clans& clans, std::span<const MunpaList_Simple> slots) {
        // Add skips clans that are already listed. Without the clearing, a changed name or mark
        // would never be taken over, and relations that have ended would remain.
        clans.Clear();
        for (const MunpaList_Simple& slot : slots)
            Add(clans, {slot.i32Type, slot.uMUnique, slot.name, slot.masterName, slot.markIDX});
    };
    GameMain& game = Game();
    fill(game.dicAllianceMunpaData, packet.MunpaList_Alliance);
    fill(game.dicEnemyMunpaData, packet.MunpaList_Enemy);
    fill(game.dicRequestMunpaData, packet.MunpaList_Request);
    ClanMatters::Update_Munpa(ClanMatter::AllianceRequest, false); // it stays on while another proposal is still open
    ShowTies();
}

void ClanPackets::ReceiveMunpaAlliance(const SP_Munpa_Alliance& packet) {
    // Any result but 0 goes to MunpaError alone: no list changes and no news is told.
    if (packet.iResult != 0) return MunpaError(packet.iResult);
    MunpaAllianceResult(packet);
}

namespace {
// An event between the own clan and another one.
struct NewsOfClan {
    MunpaData_Simple Clan;
    bool HelpsToLead = false; // whether the player does: only then he sees messages. The lists change for all members

    std::string Message(const char* key) const { return ReplaceAll(Words(key), "<BANGPA_NAME>", ClanText(Clan.name)); }
    void Tell(const char* key) const {
        if (HelpsToLead) GameScreen::Toast(Message(key), true);
    }
    void BeAsked() const {
        // A proposal that is already listed isn't asked about twice. The entry is made before the
        // window is tested, so a question that can't be shown now still stands in the list.
        if (!Add(Game().dicRequestMunpaData, Clan)) return;
        // Asks him at once. If the window for party invitations is open, the question has to wait, because it uses the
        // same window.
        if (HelpsToLead && !UIManager::instance->IsUIConActive(enum_UICon::UICon_ConfirmWin_Party))
            UIManager::instance->ConfirmWin_Party(PartyUIState::MunpaAllianceAsk, Clan.name, Clan.munpaUnique);
    }
    void EndRequest() const {
        // The proposal has to go before the matter is updated. The mark stays on while proposals
        // are open, so in the reverse order the last one would still be found and keep it on.
        Game().dicRequestMunpaData.Remove(Clan.munpaUnique);
        ClanMatters::Update_Munpa(ClanMatter::AllianceRequest, false);
    }
    void BecomeAllies() const {
        // Add has to be the first operand. With HelpsToLead in front, the condition would stop
        // there for ordinary members, and the ally would be missing from their lists.
        if (Add(Game().dicAllianceMunpaData, Clan) && HelpsToLead)
            UIManager::instance->ConfirmWin_Type1(enum_BtnType::OneBtn, {}, Message("UI.MUNPA.ALLIANCE.MSG.2"));
        // Runs even when the ally was listed before, because the proposal is settled either way.
        EndRequest();
    }
    void BecomeEnemies() const {
        // Touches neither the allies nor the proposals. The end of an alliance is an event of its
        // own, AllianceEnded.
        if (Add(Game().dicEnemyMunpaData, Clan)) Tell("UI.MUNPA.ALLIANCE.MSG.4");
    }
    void EndRelation(Clans& clans, const char* key) const {
        // The message depends on the removal, so an event for a clan that isn't in the list stays
        // silent.
        if (clans.Remove(Clan.munpaUnique)) Tell(key);
    }
};
} // namespace

void ClanPackets::MunpaAllianceResult(const SP_Munpa_Alliance& packet) {
    const int type = packet.iType;
    // Two events put a clan among the proposals, and the first field tells them apart there:
    // WasAsked stores Received and HasAsked stores Sent. The last value becomes HelpsToLead, so a
    // broadcast of 0 lets messages through, while with 1 the lists change silently.
    const NewsOfClan news{{type == AllianceNews::WasAsked ? AllianceProposal::Received : AllianceProposal::Sent,
                           packet.uTargetUnique, packet.name, packet.masterName, packet.IDisposition},
                          packet.broadcast == 0};
    GameMain& game = Game();
    // A type without a case changes no list, but the window and the marks are still refreshed
    // below.
    switch (type) {
    case AllianceNews::HasAsked:
        // The own clan's proposal goes into the same list as those received. It only brings a
        // message, with no question and no change to the AllianceRequest mark.
        if (Add(game.dicRequestMunpaData, news.Clan)) news.Tell("UI.MUNPA.ALLIANCE.MSG.1");
        break;
    case AllianceNews::WasAsked: news.BeAsked(); break;
    // Both ways of ending a proposal pass without a message.
    case AllianceNews::Withdrawn:
    case AllianceNews::TurnedDown: news.EndRequest(); break;
    case AllianceNews::Allied: news.BecomeAllies(); break;
    case AllianceNews::AllianceEnded: news.EndRelation(game.dicAllianceMunpaData, "UI.MUNPA.ALLIANCE.MSG.3"); break;
    case AllianceNews::Hostile: news.BecomeEnemies(); break;
    case AllianceNews::PeaceMade: news.EndRelation(game.dicEnemyMunpaData, "UI.MUNPA.ALLIANCE.MSG.5"); break;
    }
    // Has to follow the switch: the window is given only the clan's number, so the lists must
    // already be up to date.
    if (const auto window = ClanWindow()) window->MunpaListCon->SetAlliance(news.Clan.munpaUnique);
    ShowTies();
}

// --- Marks

void ClanPackets::ReceiveMunpaSymbolChange(const SP_MUNPA_SYMBOL_CHANGE& packet) {
    if (TellIfRefused(packet._i32Result)) return;
    ToastWords("NetworkProcess.ReceiveMunpaSymbolChange.766.60", true);
    // This is a reference, so the assignments below write straight into the data of the own clan.
    stMunpaSymbolInfo& own = MyMunpaData().markIDX;
    // Any field that isn't assigned below falls back to its default, so no part of the old mark
    // mixes with the new one.
    own = {};
    own._i32SymbolIndex = packet._i32SymbolIndex;
    own._i32borderIndex = packet._i32borderIndex;
    own._i32Color = packet._i32Color;
    own._i32borderColor = packet._i32borderColor;
    // A hidden window is told as well, so that it doesn't come back with the old mark.
    if (const auto window = LoadedClanWindow()) window->MarkChanged();
}

// The stand-in server tells others the whole clan in place of this: see ReceiveMunpaAppear.
void ClanPackets::ReceiveMunpaSymbolAppear(const SP_MUNPA_SYMBOL_APPEAR& packet) {
    const Ref<PC> player = FindCharacter(packet._dwFieldUnique).As<PC>();
    // The character may have left the field, may not be a PC or may carry no clan data. In each
    // case there is nothing to mark.
    if (!player || !player->munpaInfo) return;
    // The data comes first, so that SetMunpaMark can already work with the new symbol.
    player->munpaInfo->MunpaSymbolInfo = packet._stSymbolInfo;
    player->SetMunpaMark();
}

void ClanPackets::ReceiveMunpaCustomSymbolCheck(const SP_MUNPA_CUSTUM_SYMBOL_CHECK& packet) {
    if (TellIfRefused(packet._i32Result)) return;
    // Reached only when the check succeeds. After a refusal the page isn't called, and the player
    // gets just the message.
    if (const auto window = LoadedClanWindow()) window->MunpaManageCon->control_MunpaMark->CustomAvailableResult();
}

static const Receives<&ClanPackets::ReceiveMunpaAllianceInfo, &ClanPackets::ReceiveMunpaAlliance,
                      &ClanPackets::ReceiveMunpaSymbolChange, &ClanPackets::ReceiveMunpaSymbolAppear,
                      &ClanPackets::ReceiveMunpaCustomSymbolCheck>
    relationsMessages;
