// The mark of a character on the minimap.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"
#include "ui/framework/ObjectPool_PoolAlbe.h"

class Character;
class Image;
class NPC;
class RectTransform;
enum class AtlasType : int32_t;

class Object_On_MiniMap_Base : public Component, public PoolAlbe {
public:
    void SizeInit(Vector2 size);
    // Shows the picture for that character. More important ones are larger.
    void SetCharacter(const Ref<Character>& character);

    void SetImage(const std::string& icon, AtlasType atlas, const Color& color);

    Ref<Image> _Image_ICon;
    Ref<Character> _Character_Target;
    Vector2 Vecter2_Seted_Delta;   // the size without CustumDeltaAddValue
    float CustumDeltaAddValue = 1; // how many times larger the mark is

    Ref<Component> Instantiate() override;
    void OnOutPooled() override;
    void OnPooled() override;

    Object_On_MiniMap_Base() : Component(Steps::None) {}

private:
    void ShowOwnIcon(const NPC& npc);
};
