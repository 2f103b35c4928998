// A row of the minimap's list of NPCs. A press takes the player to that NPC.
#pragma once

#include "engine/Component.h"
#include "ui/framework/ObjectPool_PoolAlbe.h"

class Image;
class Text;
class _TextData_WarpInfo;

class MiniMap_DirectNpcWarp : public Component, public PoolAlbe {
public:
    void Show(const _TextData_WarpInfo& warp);
    void OnClick();

    Ref<Image> _Image_Icon;
    Ref<Text> _Text_Name;
    int _i32WarpIndex = 0;

    Ref<Component> Instantiate() override;
    void Init() override { OnPooled(); }
    void OnOutPooled() override;
    void OnPooled() override;

    MiniMap_DirectNpcWarp() : Component(Steps::None) {}
};
