// The season passes.
#include "handlers/events/EventPackets.h"

#include "game/state/Waiting.h"
#include "handlers/Receives.h"
#include "handlers/growth/Shared.h"
#include "protocol/Events.h"
#include "tables/TextDataHolder.h"
#include "tables/events/EventTables.h"
#include "ui/events/Control_PassMissionList.h"
#include "ui/events/UICon_SeasonPass.h"

// Tells the player why a request was refused; otherwise updates the open window with `show`.
template <typename Show>
static void Answer(int result, Show show) {
    // The result is checked before the window is looked up, so a refusal is told with the window
    // closed too. `show` is called at once and not stored, which is why the callers below can
    // capture their packet by reference.
    if (!TellIfRefused(result))
        if (const auto window = Opened<UICon_SeasonPass>(enum_UICon::UICon_SeasonPass)) show(*window);
}

void EventPackets::ReceiveSeasonPassInfo(const SP_SEASONPASS_INFO& packet) {
    // The pass is handed only to the window. If that isn't open, the answer is dropped here and
    // nothing is kept for later.
    Answer(packet._i32Result, [&](UICon_SeasonPass& window) { window.SetPassInfo(packet._passInfo); });
}
void EventPackets::ReceiveSeasonPassReward(const SP_SEASONPASS_REWARD& packet) {
    Answer(packet._i32Result, [&](UICon_SeasonPass& window) {
        // Pass, level and grade together name the one reward that has been taken.
        window.SetStepRewardInfo(packet._i32SeasonPassIndex, packet._i32Level, packet._i32Grade);
    });
}
void EventPackets::ReceiveSeasonPassQuestReward(const SP_SEASONPASS_QUEST_INFO& packet) {
    Answer(packet._i32Result, [&](UICon_SeasonPass& window) { window._control_Missions->SetMissionInfo(packet); });
}
void EventPackets::ReceiveSeasonPassAllReceive(const SP_SEASONPASS_ALL_REWARD& packet) {
    Answer(packet._i32Result, [&](UICon_SeasonPass& window) { window.CheckStepState(packet); });
}

// A reward of the season pass can be taken.
void EventPackets::ReceiveSeasonPassNotice(const SP_SEASONPASS_NOTICE& packet) {
    // The number of the pass comes from the server, and the client's table may not have it. The
    // check keeps a pass without a row from getting a mark. The mark is set even when the window
    // is closed, and this handler never takes it back.
    const int pass = packet._i32SeasonPassIndex;
    if (TextDataHolder::GetTextData_SeasonPassInfo().dic_SeasonPass.Contains(pass))
        Waiting::Set(enum_UICon::UICon_SeasonPass, pass, true);
}

static const Receives<&EventPackets::ReceiveSeasonPassInfo, &EventPackets::ReceiveSeasonPassReward,
                      &EventPackets::ReceiveSeasonPassQuestReward, &EventPackets::ReceiveSeasonPassAllReceive,
                      &EventPackets::ReceiveSeasonPassNotice>
    seasonPassMessages;
