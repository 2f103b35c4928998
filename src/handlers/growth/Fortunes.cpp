// Fortunes: there are three pages, and each tab uses one of them. The server sends all of them after each change.
#include "handlers/growth/GrowthPackets.h"

#include "handlers/Receives.h"
#include "handlers/growth/Shared.h"
#include "protocol/Growth.h"
#include "protocol/enums/GrowthActions.h"
#include "tables/growth/FortuneTables.h"
#include "ui/growth/fortune/UICon_Fortune.h"

namespace {
using Slots = List<std::shared_ptr<FortuneInfo>>;

// Keeps the fortunes of the tabs in the game's records and tells the fortune window what has
// changed. Each SP_FORTUNE rebuilds the records from nothing, and its request type then picks the
// window method to run. A lock answer instead changes a single option in those records, found by
// tab, step and option, so it depends on the numbering that the rebuild has given them. Without a
// window the records are still kept.
Ref<UICon_Fortune> FortuneWindow() { // visible or not
    return UIManager::instance->Find<UICon_Fortune>(enum_UICon::UICon_Fortune);
}

Dictionary<int, Slots> StepsOf(const stFortuneTab& tab, int number) {
    Dictionary<int, Slots> steps;
    for (const stFortuneStep& step : tab.stStep) {
        Slots slots;
        for (int i = 0; i < step.Options; ++i) {
            slots.Add(std::make_shared<FortuneInfo>());
            slots.Last()->DataCopy(step, number, i);
        }
        // The count before adding serves as the key, so the steps get 0, 1, 2 in the order of the
        // message. A step without options still adds an empty list, which keeps the later numbers
        // right.
        steps.Add(steps.Count(), slots);
    }
    return steps;
}

void KeepFortunes(const SP_FORTUNE& packet) {
    GameMain& game = Game();
    // Has to start as false, because the loop below can only switch it on: one active step in a
    // tab's chosen page is enough.
    game._bFortuneConfirm = false;
    game.Dic_FortuneInfo.Clear();
    game.List_FortunePreset.Clear();
    game.List_FortunePreset_Number = {packet.i32fortureActive.begin(), packet.i32fortureActive.end()};
    // Counts locked pages too, so it stays the page's place in the message, which is what
    // i32fortureActive refers to.
    int number = 0;
    for (const stFortunePage& page : packet.stFortuneList) {
        if (!page._bLock) game.List_FortunePreset.Add(number);
        for (int tab = 0; tab < page.stTab.Count(); ++tab) {
            // Each tab is taken from the one page it uses. With active pages {2, 0}, tab 0 comes
            // from page 2 and tab 1 from page 0, so no tab is added twice.
            if (packet.i32fortureActive[tab] != number) continue;
            game.Dic_FortuneInfo.Add(tab, StepsOf(page.stTab[tab], tab));
            for (const stFortuneStep& step : page.stTab[tab].stStep) game._bFortuneConfirm |= step._bIsActive;
        }
        ++number;
    }
}
} // namespace

void GrowthPackets::ReceiveFortuneProcess(const SP_FORTUNE& packet) {
    using namespace FortuneAction;
    if (TellIfRefused(packet.i32Result)) return;
    KeepFortunes(packet);
    const auto window = FortuneWindow();
    if (!window) return; // the player hasn't opened the window yet
    switch (packet.i32RequestType) {
    case Draw: window->FortuneInsertProcess(); break;
    case Fix: window->FortuneConfirmedProcess(); break;
    case BuyPage:
    case ChangePage: window->FortunePresetProgress(); break;
    case Reset: window->FortuneResetProcess(); break;
    case Look: window->Open(); break;
    default: break;
    }
}

void GrowthPackets::ReceiveFortuneOptionLock(const SP_FORTUNE_LOCK& packet) {
    if (TellIfRefused(packet.i32Result)) return;
    const auto* tab = Game().Dic_FortuneInfo.Find(packet.i32TabIndex);
    const Slots* step = tab ? tab->Find(packet.i32StepIndex) : nullptr;
    // An unknown tab or step ends here without a refresh. An unknown option only skips the switch
    // below, and the window is still refreshed.
    if (!step) return;
    if (step->Has(packet.i32OptionIndex)) {
        // A reference, so that the switch reaches the kept record. Each accepted answer must be
        // handled exactly once, since a second pass would undo the first.
        bool& isLocked = (*step)[packet.i32OptionIndex]->bLock;
        isLocked = !isLocked; // the answer doesn't tell its state
    }
    if (const auto window = FortuneWindow()) window->FortuneOptionLockSet();
}

static const Receives<&GrowthPackets::ReceiveFortuneProcess, &GrowthPackets::ReceiveFortuneOptionLock> fortunesMessages;
