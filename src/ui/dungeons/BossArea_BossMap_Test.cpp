// The client's own test of the boss area, without a server.
#include "ui/dungeons/BossArea_BossMap.h"

#include "engine/Random.h"
#include "game/GameMain.h"
#include "protocol/Dungeons.h"
#include "requests/NetworkMain.h"
#include "tables/dungeons/TextData_BossArea.h"
#include "ui/dungeons/BossArea_BossIcon.h"

void BossArea_BossMap::AnswerRequests() {
    Game().networkMain->BossArea_ClientTest = [self = Ref<BossArea_BossMap>(this)](enum_BossAreaType type) {
        // The function stays with networkMain and may be called after this map is gone.
        if (!self) return;
        if (type == enum_BossAreaType::UserState_Request)
            self->TicketStateTest();
        else if (type == enum_BossAreaType::AreaGroupDataRequest || type == enum_BossAreaType::Buy_Ticket_Request)
            self->RandomBossData();
    };
}
void BossArea_BossMap::TicketStateTest() {
    // The table must have the ticket and the waiting time before the button is updated from it.
    Areas().BossArea_UserData(_bTestTicket ? 1 : 0, static_cast<uint32_t>(_i32TestWait));
    UISet_MyTiketState();
}
void BossArea_BossMap::RandomBossData() {
    // Fills the places of every group; UIUpdate_LocalBoss then redraws just those of the group on
    // screen.
    for (const auto& [group, areas] : Areas().m_dicTextData_EachGroup_EachLocal_BossAreaIndex)
        for (const auto& [local, bosses] : areas) {
            BossAreaInfo state;
            state.i32GroupIndex = group;
            state.i32LocalIndex = local;
            state.i32State_ArrayNum = Random::Range(0, bosses.Count());
            // Drawn independently of the current boss, so a boss can be followed by itself.
            state.i32Next_ArrayNum = Random::Range(0, bosses.Count());
            const _TextData_BossArea* boss = Areas().BossArea_GroupBossData(state);
            if (!boss) continue;
            // About half of the bosses are dead. The others keep the default time and have no
            // killer.
            if (Random::Range(0, 100) < 50) {
                const int longest = static_cast<int>(boss->_i32ResponeTimeTic);
                // The added 1 keeps a random time from being 0; a fixed time is used as it is.
                state.i32RegenTime = static_cast<uint32_t>(
                    _bUseFixedRandom_RegenTime != 0 ? _bUseFixedRandom_RegenTime : Random::Range(0, longest) + 1);
                // The boss's own name fills in for the killer's.
                state.charName = BossNameOf(state.i32StateIndex());
            }
            Areas().SetBossAreaInfo(state);
            UIUpdate_LocalBoss(group, local);
        }
}
void BossArea_BossMap::NextBossTest(int local) {
    const auto state = Areas().TryGetLiveBossAreaInfo(_i32LocalGroup, local);
    // This call was delayed, so the map may have closed since and have no group.
    if (!state) return;
    // The change is made on a copy and has to be stored before the redraw, which reads the table.
    BossAreaInfo next = *state;
    next.ToNextBoss();
    Areas().SetBossAreaInfo(next);
    UIUpdate_LocalBoss(_i32LocalGroup, local);
}
