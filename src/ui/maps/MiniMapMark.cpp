#include "ui/maps/MiniMapMark.h"

#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "game/rules/SiegeRules.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/maps/MiniMap.h"
#include "world/NPC.h"
#include "world/field/AssetInfos.h"

COMPONENT(Object_On_MiniMap_Base, Component, FIELDS(_Image_ICon), ACTIONS())

void Object_On_MiniMap_Base::SizeInit(Vector2 size) {
    Object().SetLocalScale(Vector3::One);
    Vecter2_Seted_Delta = size;
    Object().Rectangle()->SetSize(size);
    CustumDeltaAddValue = 1;
}

void Object_On_MiniMap_Base::SetImage(const std::string& icon, AtlasType atlas, const Color& color) {
    const std::shared_ptr<Sprite> sprite = UIManager::instance->GetSprite(icon, atlas);
    _Image_ICon->SetSprite(sprite);
    _Image_ICon->SetColor(sprite ? color : Color::Clear);
}

namespace {
constexpr const char* Dot = "2914KUI_Etc1_white";

struct MarkLook {
    uint32_t Reason; // a MiniMap::Reason
    const char* Icon;
    Color Colour;
    float Size = 1;
    AtlasType Atlas = AtlasType::BundleIconAtlas;
};
Color ColourOfSide(const char* code) {
    Color colour;
    Color::TryParse(code, colour);
    return colour;
}
// Of several that hold, the last one is seen, at the size of the last that has one of its own.
const std::vector<MarkLook>& MarkLooks() {
    constexpr const char* Skull = "Icon_PK_Mini_Map_02";
    constexpr Color Orange{1, 0.40559f, 0, 1}, DarkRed{0.5529f, 0.0512f, 0, 1}, Cyan{0, 1, 1, 1};
    static const std::vector<MarkLook> looks{
        {MiniMap::QuestTarget, Dot, Color::Green, 1, AtlasType::SprietAtlas},
        {MiniMap::Killer, Skull, DarkRed, 3},
        {MiniMap::Monster, Dot, Color::Red},
        {MiniMap::Boss, "Icon_npc_boss", Color::White, 5},
        {MiniMap::SacredObject, Dot, Orange},
        {MiniMap::Occupier, Skull, Orange},
        {MiniMap::Gate, Dot, Color::Green},
        {MiniMap::SignBoard, Dot, Color::Yellow},
        {MiniMap::FriendInSiege, Dot, ColourOfSide(SiegeRules::ColourOfFriends)},
        {MiniMap::FoeInSiege, Dot, ColourOfSide(SiegeRules::ColourOfFoes)},
        {MiniMap::CastleOutsider, Skull, Cyan},
    };
    return looks;
}
} // namespace

void Object_On_MiniMap_Base::SetCharacter(const Ref<Character>& character) {
    _Character_Target = character;
    CustumDeltaAddValue = 1;
    const uint32_t reasons = MiniMap::CheckNeedCharcter(character);
    const Ref<NPC> npc = character.As<NPC>();
    const _TextData_NPCInfo_New* row = npc ? npc->Row() : nullptr;
    if (row && reasons & MiniMap::HasFunction && !(reasons & MiniMap::QuestTarget)) {
        constexpr float IconSize = 3;
        const bool hasIcon = row->strNPC_Icon != "0";
        SetImage(hasIcon ? row->strNPC_Icon : Dot, AtlasType::BundleUIAtlas, Color::White);
        if (hasIcon) CustumDeltaAddValue = IconSize;
    }
    for (const MarkLook& look : MarkLooks()) {
        if (!(reasons & look.Reason)) continue;
        SetImage(look.Icon, look.Atlas, look.Colour);
        if (look.Size != 1) CustumDeltaAddValue = look.Size;
    }
    Object().Rectangle()->SetSize(Vecter2_Seted_Delta * CustumDeltaAddValue);
}

Ref<Component> Object_On_MiniMap_Base::Instantiate() {
    return SceneObject::Copy(&Object())->GetComponent<Object_On_MiniMap_Base>();
}
void Object_On_MiniMap_Base::OnOutPooled() {
    Object().SetActive(true);
}
void Object_On_MiniMap_Base::OnPooled() {
    Object().SetActive(false);
}
