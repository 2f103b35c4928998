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

// Keeps what a place holds now. Returns whether another item or skill was put there.
static bool KeepPlace(const SP_QuickSlot& packet) {
    using enum CP_QuickSlot_Type;
    const CP_QuickSlot_Type type{packet.type};
    const std::shared_ptr<QuickSlot_Info> place = Game().quickSlotItem.Get(packet.SlotNum);
    if (type != Delete && type != RegistItem) return HeldSkills::PlaceChanged(packet.SlotNum, type, packet.Index);
    if (!place) return false;
    const bool isOther = place->dwItem_Unique != packet.u64ItemUnique;
    if (type == RegistItem && place->RegistItem(packet.u64ItemUnique, 0, packet.Index)) return isOther;
    place->ToNone();
    return false;
}
static void ReceiveQuickSlot(const SP_QuickSlot& packet) {
    if (TellIfRefused(packet.iResult)) return;
    const bool isOther = KeepPlace(packet);
    if (const auto bar = OnScreen(&BaseScreenUI::QuickSlotUIContainer_)) bar->RegistResult(packet, isOther);
}

static const Receives<ReceiveQuickSlot, &ItemPackets::ReceiveQuickSlotAuto> quickSlotsMessages;
