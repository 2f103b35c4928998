// Shortcuts on the main screen: what is put there, and what is used automatically.
#include "handlers/items/ItemPackets.h"

#include "engine/SceneObject.h"
#include "game/records/Skills.h"
#include "game/rules/HeldSkills.h"
#include "handlers/Receives.h"
#include "handlers/items/Shared.h"
#include "net/Requests.h"
#include "protocol/Items.h"
#include "protocol/SkillBars.h"
#include "protocol/enums/BagActions.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/QuickSlotUIContainer.h"
#include "world/auto/AutoManager.h"

void ItemPackets::ReceiveQuickSlotAuto(const SP_QuickSlot_Auto& packet) {
    using enum SP_QuickSlot_Auto_Type;
    if (packet.iResult != 0) return;
    GameMain& game = Game();
    if (packet.iType == ToInt(All_AutoOff)) {
        for (const auto& [number, slot] : game.quickSlotItem)
            if (number < SkillBars::FirstPlace) slot->iAutoUse = 0;
        if (const auto bar = OnScreen(&BaseScreenUI::QuickSlotUIContainer_)) bar->AllAutoOff();
        return;
    }
    AutoManager::SetAutoUse(packet.iQuickSlotIndex, packet.iType);
    // The server also sends this after the sign-in; the sound is only for changes by the player.
    if (packet.iType == ToInt(Auto) && Requests::IsAwaited(PROTOCOL::CM_QUICKSLOT_AUTO))
        game.SoundEffect("EFF_QuickSlot_Auto", SoundFrom::Field);
}

// Keeps what a place holds now. Returns whether another item or active skill was put there. The places of passive
// skills are numbered from 0.
static bool KeepPlace(const SP_QuickSlot& packet) {
    using enum CP_QuickSlot_Type;
    const int number = packet.SlotNum, ProcessSkillIndex = packet.Index;
    const std::shared_ptr<QuickSlot_Info> place = Game().quickSlotItem.Get(number);
    auto& passive = Game().quickSlotPassiveSkill;
    switch (CP_QuickSlot_Type{packet.type}) {
    case RegistItem: {
        if (!place) return false;
        const bool isOther = place->dwItem_Unique != packet.u64ItemUnique;
        if (place->RegistItem(packet.u64ItemUnique, 0, packet.Index)) return isOther;
        place->ToNone();
        return false;
    }
    case Regist_ActiveSkill: {
        // An item may have the same number.
        const bool isThere = place && place->iType == SlotContent::Skill && place->iIndex == ProcessSkillIndex;
        return HeldSkills::Row(ProcessSkillIndex) && place && !isThere && place->RegistSkill(ProcessSkillIndex, 0);
    }
    case Delete:
    case Delete_ActiveSkill:
        if (place) place->ToNone();
        return false;
    case Regist_PassiveSkill:
        if (HeldSkills::Row(ProcessSkillIndex)) passive.Set(number, ProcessSkillIndex);
        return false;
    case Delete_PassiveSkill: passive.Set(number, 0); return false;
    default: return false;
    }
}
static void ReceiveQuickSlot(const SP_QuickSlot& packet) {
    if (TellIfRefused(packet.iResult)) return;
    const bool isOther = KeepPlace(packet);
    if (const auto bar = OnScreen(&BaseScreenUI::QuickSlotUIContainer_)) bar->RegistResult(packet, isOther);
}

static const Receives<ReceiveQuickSlot, &ItemPackets::ReceiveQuickSlotAuto> quickSlotsMessages;
