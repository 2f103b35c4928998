// The red dots of the newer interface: what is new, or can be taken or done.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class BadgeManager_New : public Component {
public:
    void Change_InventoryItem(uint64_t unique, bool IsDelete, bool NeedSujibUpdate);
    void Change_InventoryItem_All();
    void On_Mission_Reward(const List<int>& missions, bool IsAdd);
    void Update_Munpa(int type, bool on);
    void Update_Book_Monster(int book);
    void Update_PVPRecord(bool isKill, uint32_t time);
    void StartServerSet(uint32_t uBadge);     // what is new since the last time
    void SkillChange(int type, int skill);    // 0 new, 1 another level, 2 gone
    void SetMenuBadge(int menuIcon, bool on); // of enum_MenuIcon_New
};
