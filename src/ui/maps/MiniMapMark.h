// A mark on the minimap: of a character, or of an exit.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"
#include "ui/framework/ObjectPool_PoolAlbe.h"

class Character;
class Image;
enum class AtlasType : int32_t;

struct MarkLook {
    std::string Icon;
    AtlasType Atlas;
    Color Colour;
    float CustumDeltaAddValue; // how many times larger than usual; important characters get larger marks
};

class Object_On_MiniMap_Base : public Component, public PoolAlbe {
public:
    void SizeInit(Vector2 size);
    void SetImage(const std::string& icon, AtlasType atlas, const Color& color);
    // Lets it stand for that character, with that look.
    void SetCharacter(const Ref<Character>& character, const MarkLook& look);

    Ref<Image> _Image_ICon;
    Ref<Character> _Character_Target; // whom the mark stands for; null for an exit, or when he doesn't exist any more
    static constexpr Vector2 Vecter2_Seted_Delta{10, 10}; // the usual size for a character

    Ref<Component> Instantiate() override;
    void OnOutPooled() override;
    void OnPooled() override;

    Object_On_MiniMap_Base() : Component(Steps::None) {}
};
