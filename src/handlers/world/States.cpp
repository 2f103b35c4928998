// Effects for some time that aren't buffs: states such as a stun, talismans, short effects of items.
#include "engine/Clock.h"
#include "engine/Log.h"
#include "game/GameMain.h"
#include "game/state/OwnState.h"
#include "handlers/Receives.h"
#include "handlers/world/Shared.h"
#include "map/SkillManage.h"
#include "protocol/Combat.h"
#include "protocol/Items.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SpecialSkill.h"
#include "tables/items/TextData_ItemInfo.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

// Starts and ends timed effects when the server reports them: states on a character in the field,
// item effects on the own character only. Both handlers log an error for an index that their table
// doesn't have, and return without logging an error when the character is missing. A remaining
// time of zero ends the effect; another value starts it with that time.
static void ReceiveState(const SP_DEBUFF& packet) {
    const int state = packet.i32Debuff;
    const uint32_t unique = packet.uFieldUnique;
    if (!TextDataHolder::GetTextData_SpecialSkill().m_dicTextData_SpecialSkill.Contains(state))
        return Log::Error("SP_DEBUFF : nobody knows the state {}", state);
    const Ref<Character> character = FindCharacter(unique);
    if (!character) return Log::Info("SP_DEBUFF : {} has gone", unique);
    if (packet.uRemainTime == 0) return Game()._FieldObjectManage->RemeveSpecialSkillBuff(state, unique);
    // The cast comes before the division to keep the fraction: 2500 ms gives 2.5 s. The state is
    // then stored with its end on the real-time clock, not with its length.
    const float seconds = static_cast<float>(packet.uRemainTime) / 1000;
    character->DicAddSpecialSkill(state, Clock::RealTime() + seconds);
    if (Game().SkillManage_)
        Game().SkillManage_->SpecialSkillEff(state, {.Type = SP_Skill::Hits, .Who = unique, .Target = unique});
}

static void ReceiveItemEffect(const SP_Bujeog_Buff& packet) {
    // The largest number of seconds whose milliseconds still fit into 32 bits: 4294967. One second
    // more would wrap around to 704 ms.
    constexpr uint32_t MostSeconds = std::numeric_limits<uint32_t>::max() / 1000;
    const int item = packet.iItemIndex;
    const Ref<PC> own = OwnCharacter();
    if (!own) return;
    if (!TextDataHolder::GetTextData_ItemInfo().Find(item))
        return Log::Error("SP_Bujeog_Buff : nobody knows the item {}", item);
    const uint32_t milliseconds = std::min<uint32_t>(packet.dwRemainSecond, MostSeconds) * 1000;
    if (milliseconds == 0) return own->RemoveItemEffect(item);
    if (packet.iType == packet.Talisman)
        own->DicAddApplyBuJeog(item, milliseconds);
    else
        own->DicAddApplyShort(item, milliseconds);
}

static const Receives<ReceiveState, ReceiveItemEffect> stateMessages;
