// Mounts gems: three pages with a place for each colour, all of which count at the same time.
#pragma once

#include "ui/framework/Control_UI.h"
#include "ui/stones/GemFilter.h"

class Image;

class Control_Gem_Equip : public Control_UI {
public:
    void Open(const Ref<UIConBase_Tab>& window) override;
    void Close() override;
    void Init() override;
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void ClickListItem(const Ref<ListItem>& listItem) override;
    void RefreshUI() override;

    void OnClickSubTab(int subTabNum);
    void OnClickEquipSlot(int slotIdx);
    void OnClickEquipPageButton(int pageIdx);
    void OnClickAllDequip(); // empties the shown page
    void OnClickAutoEquip(); // fills it with the best gem of each colour
    void OnClickAllSet();    // shows what full pages give

    List<Ref<EquipSlot_Gem>> EquipSlots; // by colour
    List<Ref<GemPageButton>> GemPageButtons;
    Ref<GemCompareCon> gemCompareCon;
    Ref<SceneObject> Obj_StatInfo, Obj_SelectEffect;
    Ref<Text> Text_EquipStat, Text_SetStat;
    Ref<Image> Button_TakeAll;
    Ref<SceneObject> NoStat, NoSet; // shown while there are no stats, or no effect of a set
    float autoEquipInterval = 0.5f; // seconds between two requests

private:
    UICon_Gem& Window() const;
    const List<int64_t>& Page() const; // empty until the server has sent the pages
    int64_t MountedAt(int slot) const; // on the shown page; 0 where the place is free
    GemRef Selected() const;
    void Select(int64_t unique); // unique: the gem's id, or NoGem
    void LeaveSubTab();
    void RefreshList();
    void RefreshEquipUI();
    void RefreshSelectUI();
    void MarkSlotOf(const GemData& gem); // marks the place on the shown page that it has or would get
    void RefreshSubtabDataBadge(bool applyImmediate);
    void EquipGem(bool isEquip, int64_t unique);
    void LockGem(bool isLock);
    GemAnswers Answers();                               // what the buttons beside the chosen gem do
    Routine EquipAndWait(bool isEquip, int64_t unique); // mounts or takes off a gem, and waits for the answer
    Routine TakeOff();
    Routine CoAutoDequip();
    Routine CoAutoEquip();

    std::optional<GemFilter> filter;
    List<GemRef> gemDatas;
    int curEquipPageIndex = 0;
    int64_t curSelectGem = NoGem;
};
