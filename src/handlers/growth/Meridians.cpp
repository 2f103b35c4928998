// The meridians: their open points, and the result of an attempt.
#include "game/GameMain.h"
#include "game/records/GrowthRecords.h"
#include "handlers/Receives.h"
#include "handlers/Refusals.h"
#include "handlers/growth/GrowthPackets.h"
#include "protocol/Growth.h"
#include "protocol/enums/GrowthActions.h"
#include "ui/framework/OpenWindows.h"
#include "ui/growth/meridians/UICon_GyeongMaek.h"

#include <bit>

void GrowthPackets::ReceiveGyeongmaekList(const SP_GYEONGMAEK_LIST& packet) {
    auto& meridians = Game().dic_GyeongMaek;
    meridians.Clear();
    for (const uint32_t word : packet._i32GyeongMaekList) {
        const int tries = SP_GYEONGMAEK_LIST::Tries.In(word), points = SP_GYEONGMAEK_LIST::Points.In(word);
        const int open = std::popcount(static_cast<uint32_t>(points));
        meridians.Add(meridians.Count(), std::make_shared<GyeongMaekData>(GyeongMaekData{tries, open}));
    }
    if (const auto window = Opened<UICon_GyeongMaek>(enum_UICon::UICon_GyeongMaek)) window->SetPrefab();
}

// The number of points that an attempt has opened. Which points they are comes with the list.
static void ReceiveMeridian(const SP_GYEONGMAEK& packet) {
    if (TellIfRefused(packet._i32Result) || packet._i32Type != MeridianAction::Try) return;
    if (const auto window = Opened<UICon_GyeongMaek>(enum_UICon::UICon_GyeongMaek))
        window->GyeongMaekWait(packet._i32OpenCount);
}

static const Receives<&GrowthPackets::ReceiveGyeongmaekList, ReceiveMeridian> meridiansMessages;
