// Soul fires raise stats while they burn, but cost points. The client switches them off when there are too few points.
#include "handlers/growth/GrowthPackets.h"

#include "game/News.h"
#include "game/player/PlayData.h"
#include "handlers/Receives.h"
#include "handlers/growth/Shared.h"
#include "handlers/world/Shared.h"
#include "net/Requests.h"
#include "protocol/Growth.h"
#include "protocol/SoulFires.h"
#include "protocol/enums/GrowthActions.h"
#include "protocol/enums/GrowthLimits.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_SoulFire.h"
#include "ui/growth/soulfire/UICon_SoulFire.h"

namespace {
PlayData& Play() {
    return *Game()._PlayData;
}

// Only sends the request. _SoulFireOn stays true until ReceiveSoulFireOnOff brings the answer.
// Callers store the new points or the new need first, so that the check goes by them.
void PutOutWithoutPoints() {
    if (Play()._SoulFireOn && Play().CheckSoulFire()) Game().networkMain->SendSoulFireOnOff(false);
}
} // namespace

// Adds up what the fires that are switched on consume at their present level. Must run again
// whenever the levels or the switches change.
void GrowthPackets::ComputeNeedSoulFire() {
    PlayData& play = Play();
    const auto& fires = TextDataHolder::GetTextData_SoulFire().m_dicSoulFireMapping;
    play._NeedSoulFire = 0;
    for (int fire = 1; fire <= play._SoulFireList.Count(); ++fire) {
        const auto* levels = fires.Find(fire);
        // Fires and levels count from 1, lists from 0: fire 2 at level 5 is read from place 1 and
        // uses row 4. Level 0 gives row -1, which isn't in the list, so it costs nothing.
        const int row = play._SoulFireList[fire - 1] - 1;
        if (levels && levels->Has(row) && SoulFires::IsOn(play._SoulFireDetail, fire))
            play._NeedSoulFire += (*levels)[row]->iConsumptionAmount;
    }
}

void GrowthPackets::ReceiveSoulFire(const SP_SOULFIRE_INFO& packet) {
    PlayData& play = Play();
    play._SoulFireCount = packet._i32SoulFireCount;
    play._SoulFireList = packet._i32SoulFireList;
    play._SoulFireEnchantInfoList = packet._ui8SoulFireEnchantList;
    // Needs the new levels from above, and has to come before the check whether the points
    // suffice.
    ComputeNeedSoulFire();
    PutOutWithoutPoints();
    News::Tell(Refresh::Coins);
}

void GrowthPackets::ReceiveSoulFireCount(const SP_SOULFIRE_COUNT& packet) {
    Play()._SoulFireCount = packet._i32SoulFireCount;
    News::Tell(Refresh::Coins);
    PutOutWithoutPoints();
}

void GrowthPackets::ReceiveSoulFireEnchat(const SP_SOULFIRE_ENFORCE& packet) {
    PlayData& play = Play();
    // A fire number of 0 becomes -1 and fails the check below, so nothing is stored for it.
    const int fire = packet._i32SoulFireNumber - 1;
    if (packet._i32Result == 0 && play._SoulFireList.Has(fire)) {
        const FireSlot slot{.Fire = packet._i32SoulFireNumber, .Step = packet._i32EnforceNumber};
        // The enforce number has two meanings: the new level when a fire is raised, otherwise the
        // step whose enchantment was tried. A step is checked against its limits before it becomes
        // an index.
        if (packet._i32Type == SoulFireTry::Raise) {
            play._SoulFireList[fire] = packet._i32EnforceNumber;
            ComputeNeedSoulFire();
        } else if (slot.Step >= 1 && slot.Step <= Limits::SoulFireSteps) {
            // Stored one higher than it is sent: a result of 0 is kept as 1.
            play._SoulFireEnchantInfoList[slot.Index()] = static_cast<uint8_t>(packet._i32EnchantResult + 1);
        }
    }
    // The attempt has used up points, or the fires burn more of them from now on. So they go out, and the player
    // decides anew whether they are worth it.
    if (play._SoulFireOn) Game().networkMain->SendSoulFireOnOff(false);
    // Gets failed attempts too, since no refusal is told here.
    if (const auto window = Visible<UICon_SoulFire>(enum_UICon::UICon_SoulFire)) window->ReceiveEnchantResult(packet);
}

void GrowthPackets::ReceiveSoulFireOnOff(const SP_SOULFIRE_ONOFF& packet) {
    // A refusal is told but doesn't end the method: the state in the packet is taken over either
    // way.
    TellIfRefused(packet._i32Result);
    Play()._SoulFireOn = packet._i32Type == 1;
    News::Tell(Refresh::Effects);
}

void GrowthPackets::ReceiveSoulFireDetail(const SP_SOULFIRE_DETAIL_ONOFF& packet) {
    if (TellIfRefused(packet._i32Result)) return;
    Play()._SoulFireDetail = packet._bSoulFireDetailOnOff;
    if (const auto window = Visible<UICon_SoulFire>(enum_UICon::UICon_SoulFire)) window->UpdateInfo();
    // Other switches change the need although the points are the same, so the points may no longer
    // suffice.
    ComputeNeedSoulFire();
    PutOutWithoutPoints();
}

static const Receives<&GrowthPackets::ReceiveSoulFire, &GrowthPackets::ReceiveSoulFireCount,
                      &GrowthPackets::ReceiveSoulFireEnchat, &GrowthPackets::ReceiveSoulFireOnOff,
                      &GrowthPackets::ReceiveSoulFireDetail>
    soulFireMessages;
