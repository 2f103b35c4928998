// Zodiac stones and eight stones: what the player owns, which stones are in use, and the results of attempts.
#include "handlers/items/ItemPackets.h"

#include "engine/Log.h"
#include "engine/SceneObject.h"
#include "game/News.h"
#include "game/rules/HeldPieces.h"
#include "game/rules/PlacedStones.h"
#include "game/state/NewPieces.h"
#include "handlers/Receives.h"
#include "handlers/Refusals.h"
#include "handlers/growth/Shared.h"
#include "handlers/items/Shared.h"
#include "protocol/Growth.h"
#include "protocol/enums/GrowthActions.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_EightStoneInfo.h"
#include "ui/growth/synthesis/SynthesisPages.h"
#include "ui/growth/zodiac/ZodiacAnswers.h"
#include "ui/growth/zodiac/ZodiacStones.h"
#include "ui/stones/StoneAnswers.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

void ItemPackets::ReceiveZodiacStone(const SP_ZODIACSTONE& packet) {
    const int index = packet.i32Index;
    // A negative count is ignored before anything is changed.
    if (packet.i32Count < 0) return;
    // The count to keep can differ from the one sent, namely when copies lie in the synthesis
    // window. The comparison below relies on this.
    const int count = SynthesisPages::ServerCounted(enum_UICon::UICon_ZodiacStone, index, packet.i32Count);
    // Has to be worked out before the new count is stored, because it needs the old one. Going
    // from 0 to 3 is a first stone; going from 2 to 3 isn't.
    const bool isFirst = HeldZodiacStones(index) == 0 && count > 0;
    SetHeldZodiacStones(index, count);
    // If some copies are in the synthesis window, the player already knows this stone.
    const bool isLaid = count != packet.i32Count;
    if (isFirst && !isLaid) NewPieces::Add(enum_UICon::UICon_ZodiacStone, {index});
    ZodiacAnswers::ShowHeld();
}

void ItemPackets::ReceiveZodiacSynthesisResult(const SP_ZODIACSTONE_COMBINE& packet) {
    ZodiacAnswers::ShowJoined(packet);
    // Only a successful synthesis asks for the counts of failures again; the answer itself is
    // shown in both cases.
    if (packet.i32Result == 0) Game().networkMain->AskForFailures(RewardType::ZodiacStone);
}

// Returns the shared list itself, lengthened with zeros until the index Zodiac::Crest exists. The
// callers can then write to the slots and the crest by index, even if no preset has filled the
// list yet.
static List<int>& MountedZodiacs() {
    List<int>& mounted = Game().List_Zodiac_RegistData;
    while (mounted.Count() <= Zodiac::Crest) mounted.Add(0);
    return mounted;
}
void ItemPackets::ReceiveZodiacEquip(const SP_EQUIP_ZODIACSTONE& packet) {
    List<int>& mounted = MountedZodiacs();
    List<int> filled;
    for (int slot = 0; slot < Zodiac::Slots; ++slot) {
        const int stone = packet.i32EquipZodiacStone[slot];
        // Compares with the old stone before it is overwritten. With 4, 0, 7 mounted and 4, 9, 0
        // received, only slot 1 counts as filled: slot 0 is unchanged, and slot 2 was emptied,
        // which isn't celebrated.
        if (stone != 0 && stone != mounted[slot]) filled.Add(slot);
        mounted[slot] = stone;
    }
    if (!filled.Empty()) ZodiacAnswers::CelebrateMounting(filled);
    const int crest = packet.i32BonusZodiacStone;
    // The exchange stores the new crest and returns the old one, so the crest is shown only if it
    // differs, also when it becomes 0.
    if (std::exchange(mounted[Zodiac::Crest], crest) != crest) ZodiacAnswers::ShowCrest();
    ZodiacAnswers::ShowMounted();
}

// Takes over the slots without celebrating them. The crest keeps its value, because this method
// doesn't read one from the packet.
void ItemPackets::ReceiveZodiacStoneAllAutoEquip(const SP_ALL_EQUIP_ZODIACSTONE& packet) {
    List<int>& mounted = MountedZodiacs();
    for (int slot = 0; slot < Zodiac::Slots; ++slot) mounted[slot] = packet.i32EquipZodiacStone[slot];
    ZodiacAnswers::ShowMounted();
}

void ItemPackets::ReceiveZodiacSlotUpgrade(const SP_ZODIAC_UPGRADE& packet) {
    // The unary plus gives the log plain values instead of the packet's own fields.
    Log::Info("SM_ZODIAC_UPGRADE : {} / {} / {}", +packet._i32Result, +packet._i32UpgradeSlot,
              +packet._i32UpogradeLevel);
    if (packet._i32Result != 0) TellInRed(packet._i32Result); // attempts go on until the player stops them
    const int slot = packet._i32UpgradeSlot, level = packet._i32UpogradeLevel;
    List<int>& levels = Game().Zodiac_SlotData;
    // The slot comes from the message, so it is checked before it is used as an index.
    if (!levels.Has(slot)) return;
    // A level is only raised here. If 3 is held, an answer with 4 stores 4 and counts as a rise;
    // an answer with 3 or 2 changes nothing, but the slot is still shown with its result.
    const bool hasRisen = levels[slot] < level;
    if (hasRisen) levels[slot] = level;
    ZodiacAnswers::ShowSlot(packet._i32Result, slot, hasRisen);
}

// --- Eight stones

void ItemPackets::ReceiveEightStone(const SP_EightStone& packet) {
    const int id = packet.id;
    // A stone without a row in the table is ignored: neither its count nor the news about it
    // changes.
    const auto* row = TextDataHolder::GetTextData_EightStoneInfo().m_dicTextData_EightStoneInfo.Get(id);
    if (!row) return;
    const int count = SynthesisPages::ServerCounted(enum_UICon::UICon_EightStone, id, packet.cnt);
    const bool isFirst = HeldEightStones(id) == 0 && count > 0;
    SetHeldEightStones(id, count);
    const Ref<PC> own = OwnCharacter();
    // The stones that a character owns when he enters the game aren't new, nor are those in the synthesis window.
    const bool isLaid = count != packet.cnt;
    if (isFirst && own && own->Object().ActiveSelf() && !isLaid) NewPieces::Add(enum_UICon::UICon_EightStone, {id});
}

void ItemPackets::ReceiveEightStoneCombine(const SP_EightStone_Combine& packet) {
    StoneAnswers::ShowJoined(packet);
}
void ItemPackets::ReceiveEightStoneRegist(const SP_EightStone_Regist& packet) {
    // Only a success confirms the placed stones, and it does so before the result is shown. The
    // stats that come along are taken over whatever the result is.
    if (packet.result == 0) PlacedStones::Accepted();
    StoneAnswers::ShowSet(packet.result);
    Game()._FieldObjectManage->StatUpdate_New(packet.balanceInfo_New);
}

void ItemPackets::ReceiveEightStoneSet(const SP_EightStone_Set& packet) {
    const int type = packet.iEightStoneSet;
    // Any other type leaves the chosen board as it is and sends no refresh, but the stats below
    // are still handed over.
    if (type == StoneBoard::Black || type == StoneBoard::White) {
        Game().eightStone_SetType = type;
        News::Tell(Refresh::StoneBoard);
    }
    Game()._FieldObjectManage->StatUpdate_New(packet.m_Balance);
}

static const Receives<&ItemPackets::ReceiveZodiacStone, &ItemPackets::ReceiveZodiacSynthesisResult,
                      &ItemPackets::ReceiveZodiacEquip, &ItemPackets::ReceiveZodiacStoneAllAutoEquip,
                      &ItemPackets::ReceiveZodiacSlotUpgrade, &ItemPackets::ReceiveEightStone,
                      &ItemPackets::ReceiveEightStoneCombine, &ItemPackets::ReceiveEightStoneRegist,
                      &ItemPackets::ReceiveEightStoneSet>
    stonesMessages;
