// The window with the map of the boss area.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/UICon.h"

class BossArea_BossMap;
class Text;

class UICon_BossArea : public UICon {
public:
    void Open() override;
    void ClickMainTab(int i32SelectTab); // a value of enum_MainTapContent

    List<Ref<Text>> _TextArr_MainTab;
    Ref<BossArea_BossMap> _BossArea_BossMap;
};
