// The shortcuts of the main screen. A slot whose item is used up keeps waiting for the next one of its kind.
#include "handlers/items/ItemPackets.h"

#include "engine/SceneObject.h"
#include "game/items/ItemLiveData_New.h"
#include "game/records/Quests.h"
#include "game/records/Skills.h"
#include "handlers/Receives.h"
#include "handlers/items/Shared.h"
#include "protocol/Items.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/QuickSlotBtn.h"
#include "ui/hud/QuickSlotUIContainer.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/tutorial/TutorialEditor.h"
#include "world/auto/AutoManager.h"

namespace {
constexpr int ItemEntry = 1;

using Visit = std::function<void(int number, QuickSlot_Info& slot)>;

// The visitor may change the slots.
void ForEachSlot(const Visit& visit) {
    List<int> numbers;
    for (const auto& [number, slot] : Game().quickSlotItem) numbers.Add(number);
    for (int number : numbers)
        if (const auto slot = Game().quickSlotItem.Get(number)) visit(number, *slot);
}

Ref<QuickSlotBtn> Place(int number) {
    const Ref<BaseScreenUI> screen = MainScreen();
    const Ref<QuickSlotUIContainer> bar = screen ? screen->QuickSlotUIContainer_ : nullptr;
    return bar && number >= 0 && number < bar->QuickSlotBtn.Count() ? bar->QuickSlotBtn[number] : nullptr;
}

void ShowEmpty(int number, const std::function<void(ItemIcon_New& icon)>& show) {
    const Ref<QuickSlotBtn> button = Place(number);
    if (!button) return;
    if (button->ItemIcon) {
        show(*button->ItemIcon);
        button->ItemIcon->SetGradeBg(1);
    }
    if (button->Image_Empty) button->Image_Empty->SetActive(true);
}

} // namespace

void ItemPackets::QuickSlotEmpty(uint64_t unique, int itemID) {
    ForEachSlot([&](int number, const QuickSlot_Info& slot) {
        if (slot.dwItem_Unique != unique || slot.iIndex != itemID || slot.iType != ItemEntry) return;
        ShowEmpty(number,
                  [&](ItemIcon_New& icon) { icon.SetItemIcon(itemID, false, 0, true, enum_ItemIcon_Type::Basic); });
    });
}

void ItemPackets::QuickSlotDelete(uint64_t unique) {
    ForEachSlot([&](int number, QuickSlot_Info& slot) {
        if (slot.dwItem_Unique != unique || slot.iType != ItemEntry) return;
        if (const auto button = Place(number)) button->QuickDelete();
        slot.ToNone();
    });
}

void ItemPackets::QuickSlotSkillEmpty(int iSkillIndex) {
    ForEachSlot([&](int number, const QuickSlot_Info& slot) {
        if (slot.iIndex == iSkillIndex)
            ShowEmpty(number, [&](ItemIcon_New& icon) { icon.SetSkill(iSkillIndex, 0, 1); });
    });
}

void ItemPackets::ReceiveQuickSlotAuto(const SP_QuickSlot_Auto& packet) {
    QuickSlotAutoResult(packet.iResult, packet.iType, packet.iQuickSlotIndex);
}

void ItemPackets::QuickSlotAutoResult(int iResult, int iType, int iQuickSlotIndex) {
    if (iResult != 0) return;
    GameMain& game = Game();
    if (iType == ToInt(SP_QuickSlot_Auto_Type::All_AutoOff)) {
        for (const auto& [number, slot] : game.quickSlotItem) slot->iAutoUse = 0;
        const Ref<BaseScreenUI> screen = MainScreen();
        if (screen && screen->QuickSlotUIContainer_) screen->QuickSlotUIContainer_->AllAutoOff();
        return;
    }
    AutoManager::SetAutoUse(iQuickSlotIndex, iType);
    if (iType == ToInt(SP_QuickSlot_Auto_Type::Auto)) game.SoundEffect("EFF_QuickSlot_Auto", false, false);
}

// A warp leads away from the NPC that the tutorial marks; a quest with a step of its own is looked at anew.
void ItemPackets::TutorialCheck() {
    const auto tutorial = Opened<TutorialEditor>(enum_UICon::Tutorial);
    if (!tutorial || !tutorial->NPCEffcet || !tutorial->NPCEffcet->ActiveSelf()) return;
    tutorial->NPCEffcet->SetActive(false);
    const auto quest = Game().mainQuest;
    const auto* row = quest ? TextDataHolder::GetTextData_QuestInfo().Find(quest->iQuestIndex) : nullptr;
    if (row && row->iQuest_Tutorial == 1) tutorial->ExceptionTutorialCheck(quest->iQuestIndex);
}

static void ReceiveQuickSlot(const SP_QuickSlot& packet) {
    UIManager::instance->BaseScreenUI_->QuickSlotUIContainer_->RegistResult(packet);
}

static const Receives<ReceiveQuickSlot, &ItemPackets::ReceiveQuickSlotAuto> quickSlotsMessages;
