// The stats and the experience of the own character.
#include "handlers/items/ItemPackets.h"

#include "game/Gains.h"
#include "game/News.h"
#include "game/player/PlayData.h"
#include "game/player/StatChanges.h"
#include "game/texts/Words.h"
#include "handlers/Receives.h"
#include "handlers/items/Shared.h"
#include "protocol/World.h"
#include "ui/hud/BaseScreenUI.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

// The new balance is handed over before the maxima are read. HP and MP are only ever lowered to
// them: with a new maximum of 700, 900 HP become 700, while 500 stay 500.
void ItemPackets::StatUpdate(const BalanceInfo& balanceInfo) {
    Game()._FieldObjectManage->StatUpdate_New(balanceInfo);
    const Stat& stat = Game()._PlayData->_Stat;
    const Ref<PC> own = OwnCharacter();
    if (!own) return;
    own->currentHP = std::min<int64_t>(own->currentHP, stat.MaxHp());
    own->currentMP = std::min<int64_t>(own->currentMP, stat.MaxMp());
    own->SetHp();
    own->SetMp();
    News::Tell(Refresh::Life);
}

void ItemPackets::ReceiveCharStat(const SP_CharStat& packet) {
    Game()._FieldObjectManage->StatUpdate_New(packet.balanceInfo);
}

void ItemPackets::ReceiveCharStatUp(const SP_CharStatUp& packet) {
    if (packet.iResult != 0) {
        TellRefusal(packet.iResult);
    } else {
        ToastWords("NetworkProcess.ReceiveCharStatUp.35.60", true);
        // Not announced, because the character window has already shown these changes.
        StatChanges::StatsCame(packet.balanceInfo, false, true);
        // Comes after StatsCame, so that the limit is applied with the new stats already handed
        // over.
        Game().ApplyWeightLimit();
    }
}

void ItemPackets::ReceiveEXP(const SP_Exp& packet) {
    UpdateExp(packet.iCurExp);
}

// The value is the new total, not the gain. A negative one only reaches the main screen; the held
// total stays and no refresh is sent.
void ItemPackets::UpdateExp(int64_t exp) {
    if (exp < 0) { // a gain has failed
        if (const auto screen = MainScreen()) screen->SetExp(StatType2914K::Level, true);
        return;
    }
    float& held = Game()._PlayData->_Stat._expPoint;
    // The gain is the difference to the held total, so this must run before that is overwritten:
    // 1200 held and 1500 received give 300. If the total has dropped, the gain is 0 instead of
    // negative.
    Gains::Exp.Fire(std::max(static_cast<float>(exp) - held, 0.0f));
    held = static_cast<float>(exp);
    News::Tell(Refresh::Exp);
}

static const Receives<&ItemPackets::ReceiveCharStat, &ItemPackets::ReceiveCharStatUp, &ItemPackets::ReceiveEXP>
    statsMessages;
