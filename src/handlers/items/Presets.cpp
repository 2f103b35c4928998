// Presets: shortcuts, zodiac stones and equipment that change together.
#include "handlers/items/ItemPackets.h"

#include "engine/Log.h"
#include "game/News.h"
#include "game/player/PlayData.h"
#include "game/records/Skills.h"
#include "handlers/Receives.h"
#include "handlers/Refusals.h"
#include "handlers/items/Shared.h"
#include "net/Requests.h"
#include "protocol/Combat.h"
#include "protocol/Growth.h"
#include "protocol/Items.h"
#include "protocol/SkillBars.h"
#include "tables/ResultCodes.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_ZodiacStoneInfo.h"

// The type decides which of two selected pages changes: PageOfBar stands for the skill bar, and
// any other type for the passive skills. A refused change leaves both as they were.
void ItemPackets::SetSkillPreset(int iResult, int iType, int iPreset) {
    if (iResult != 0) return;
    GameMain& game = Game();
    if (iType != SkillBars::PageOfBar) {
        game.selectedQuickSlot_PassiveSkill = iPreset;
    } else {
        game.selectedQuickSlot_Skill = iPreset;
        game.i32_ToBeUsedAtkSID = 0;
    }
    News::Tell(Refresh::Skills);
}

void ItemPackets::ReceivePreset(const SP_USER_PRESET& packet) {
    const int result = packet.padding; // the result is in this field, because the packet has no other one for it
    // Only this result ends the method early, before shortcuts, stones or equipment are touched.
    if (result == ENUM_ALL_ERROR_RIDE_PRESET_IMPOSSIBLE) return TellRefusal(result);
    GameMain& game = Game();
    int place = 0; // the packet only has the places of the common bar; the bar for skills doesn't change
    // The places are numbered from 0 in the order of the packet. Each gets a new QuickSlot_Info,
    // so a pointer taken from the old entry doesn't follow the change.
    for (const QuickSlotServerInfo& slot : packet.myQuickSlot)
        game.quickSlotItem.Set(place++, std::make_shared<QuickSlot_Info>(QuickSlot_Info{
                                            slot.iType, slot.iSkill_Index, slot.u64ItemUnique, slot.iAutoUse}));
    const auto& stones = TextDataHolder::GetTextData_ZodiacStoneInfo().m_dicTextData_ZodiacStoneInfo;
    game.List_Zodiac_RegistData.Clear();
    // A stone without a row becomes 0 instead of being left out, so that the later ones keep their
    // positions: 5, 999, 7 becomes 5, 0, 7 if 999 is unknown.
    for (int stone : packet.EquipZodiacStone) game.List_Zodiac_RegistData.Add(stones.Contains(stone) ? stone : 0);
    // The bonus stone has to come after the others, because the handlers of zodiac stones read
    // this list by position.
    game.List_Zodiac_RegistData.Add(packet.BonusZodiacStone);
    EquipSet(packet.i32PresetNumber);
}

// The number is kept even if no set is stored under it; the worn equipment then stays as it is.
void ItemPackets::EquipSet(int number) {
    GameMain& game = Game();
    game._PlayData->_iPresetNumber = number;
    if (const auto* set = game.equipedSet_New.Find(number)) {
        game.applyingItemSet = number;
        game.equipedItem = *set;
        game.UpdateItem();
    }
    News::Tell(Refresh::Presets);
}

// Here i32Reset holds the result, and 0 means success. The count is the new total from the server,
// not an increase.
void ItemPackets::ReceivePresetOpen(const SP_USER_PRESET_OPEN& packet) {
    if (const int result = packet.i32Reset; result != 0) {
        TellRefusal(result);
        Log::Error("Preset Open Error : {}", result);
    } else {
        Game()._PlayData->_iPresetCount = packet.i32PresetCount;
        News::Tell(Refresh::Presets);
    }
}

static void ReceiveSkillSet(const SP_SKILL_SET& packet) {
    Game().networkProcess->SetSkillPreset(packet._iResult, packet._iType, packet._iPreset);
}

static const Receives<ReceiveSkillSet, &ItemPackets::ReceivePreset, &ItemPackets::ReceivePresetOpen> presetsMessages;
