// The clan's armories. While their page is open, it asks for their state every second.
#include "handlers/clans/ClanPackets.h"

#include "engine/Log.h"
#include "game/GameScreen.h"
#include "game/texts/Words.h"
#include "handlers/Receives.h"
#include "handlers/clans/Shared.h"
#include "net/Requests.h"
#include "protocol/Clans.h"
#include "protocol/enums/ClanActions.h"
#include "requests/NetworkMain.h"
#include "tables/TextData_ErrorMsg.h"
#include "tables/clans/TextData_GuildArmory.h"
#include "ui/clans/Armories.h"
#include "ui/clans/GuildArmoryCon.h"
#include "ui/clans/UICon_Munpa.h"
#include "ui/hud/dialogs/GuildArmoryPanels.h"

namespace {
Ref<GuildArmoryCon> Page() { // null while the page isn't visible
    const auto window = ClanWindow();
    const auto page = window ? window->GuildArmoryCon : nullptr;
    return page && page->Object().ActiveInHierarchy() ? page : nullptr;
}

// The server sends all points that were ever given. The page shows only the points towards the next level.
stGuildArmory WithPointsOfLevel(int armory, stGuildArmory state) {
    const auto* levels = Armories::LevelsOf(armory);
    if (!levels || state._i32Level < 2) return state;
    int64_t points = state._ui32Point;
    for (int i = 0; i < state._i32Level && i < levels->Count(); ++i) points -= (*levels)[i]->iGuildArmoryAPGap;
    state._ui32Point = static_cast<uint32_t>(std::max<int64_t>(points, 0));
    return state;
}

void TellOpened(int armory) {
    GameScreen::Toast(
        GameMain::GetTranslationFile("UI.MUNPA.GuildArmory.MunjuArmoryOpen", "<ARMORY_NAME>", Armories::NameOf(armory)),
        true);
}

// --- Answers to the requests of the page

// The clan's master has opened another armory.
void TakeOpened(List<stGuildArmory>& known, const SP_GUILD_ARMORY& packet) {
    if (UICon_Munpa::May(ClanRight::OpenArmories)) ToastWords("UI.MUNPA.GuildArmory.OpenResult", true);
    const int armory = static_cast<int>(packet._ui32ArmoryIndex);
    if (known.Has(armory)) known[armory] = packet._stAmoryList[armory];
    Game().networkMain->GetMunpaInfo(); // locks the window until it knows what the clan has left
    if (const auto page = Page()) page->ReceiveGuildArmoryUpdate({});
}

// The state of all armories, which the page asks for every second. It's only updated if something has changed.
void TakeStates(List<stGuildArmory>& known, const SP_GUILD_ARMORY& packet) {
    List<int> given, opened; // armories that have got points, and new ones
    bool hasChanged = false;
    for (int i = 0; i < known.Count(); ++i) {
        const stGuildArmory now = WithPointsOfLevel(i, packet._stAmoryList[i]), before = std::exchange(known[i], now);
        const bool hasGained = now._ui32Point != before._ui32Point;
        if (hasGained) given.Add(i);
        if (before._i32State == 0 && now._i32State != 0) opened.Add(i);
        hasChanged |= hasGained || now._i32State != before._i32State || now._i32Level != before._i32Level;
    }
    const auto page = Page();
    if (!page) return;
    page->FollowRank();
    // Who may open them needn't be told.
    if (!opened.Empty() && !UICon_Munpa::May(ClanRight::OpenArmories)) TellOpened(opened.First());
    if (hasChanged) page->ReceiveGuildArmoryUpdate(given);
}

void TellArmoryRefusal(const SP_GUILD_ARMORY& packet) {
    if (packet._ui32Result == ClanRefusal::NotEnoughGoods)
        TellRefusal(ClanRefusal::NotEnoughGoods, "SYSTEM.ERROR.NotEnoughGoods");
    const auto window = ClanWindow();
    if (window && packet._ui32Type == CP_GUILD_ARMORY::Open) window->GuildArmoryCon->OpeningRefused();
}
} // namespace

void ClanPackets::ReceiveGuildArmory(const SP_GUILD_ARMORY& packet) {
    if (packet._ui32Result != 0) return TellArmoryRefusal(packet);
    // The player's rank and the clan's money may have changed. Asked every second, so this mustn't lock the window.
    Requests::Send(CP_Munpa_Info(), Requests::NoLock, "CM_MUNPA_INFO : ");
    auto& known = Game()._GuildArmoryList;
    if (!known) known = std::make_shared<List<stGuildArmory>>(List<stGuildArmory>::Sized(packet._stAmoryList.Count()));
    if (packet._ui32Type == CP_GUILD_ARMORY::Open) TakeOpened(*known, packet);
    if (packet._ui32Type == CP_GUILD_ARMORY::Tell) TakeStates(*known, packet);
}

// --- Donations of members

void ClanPackets::ReceiveGuildArmoryRegist(const SP_GUILD_ARMORY_REGIST& packet) {
    const int result = static_cast<int>(packet._ui32Result);
    using namespace ClanRefusal;
    if (result == CantBeGiven || result == ArmoryIsComplete || result == TooExpensive) TellRefusal(result);
    const auto window = ClanWindow();
    if (result != 0 || !window) return;
    window->GuildArmoryCon->ReceiveGuildArmoryRegistUpdate();
    ToastWords("UI.MUNPA.GuildArmory.AddSuccess", true);
}

void ClanPackets::ReceiveGuildArmoryContributionRank(const SP_GUILD_ARMORY_SCORE& packet) {
    if (packet._ui32Result != 0) return;
    if (const auto window = ClanWindow())
        if (const auto& panel = window->GuildArmoryCon->Obj_GuildArmoryContribution_Open)
            panel->SetGuildArmoryContribution(packet._ScoreList);
}

static const Receives<&ClanPackets::ReceiveGuildArmory, &ClanPackets::ReceiveGuildArmoryRegist,
                      &ClanPackets::ReceiveGuildArmoryContributionRank>
    guildArmoryMessages;
