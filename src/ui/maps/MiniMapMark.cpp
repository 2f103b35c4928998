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

void Object_On_MiniMap_Base::SetCharacter(const Ref<Character>& character) {
    constexpr const char *dot = "2914KUI_Etc1_white", *killer = "Icon_PK_Mini_Map_02", *boss = "Icon_npc_boss";
    const Color orange(1, 0.40559f, 0, 1), green(0, 1, 0, 1);
    _Character_Target = character;
    CustumDeltaAddValue = 1;
    const uint32_t reasons = MiniMap::CheckNeedCharcter(character);
    // What comes later in this list counts for more.
    auto show = [&](uint32_t reason, const std::string& icon, AtlasType atlas, const Color& color, float size = 0) {
        if (!(reasons & reason)) return;
        SetImage(icon, atlas, color);
        if (size > 0) CustumDeltaAddValue = size;
    };
    const Ref<NPC> npc = character.As<NPC>();
    const _TextData_NPCInfo_New* row =
        npc && npc->npcInfo ? TextDataHolder::GetTextData_NPCInfo().Find(npc->npcInfo->Index) : nullptr;
    const bool hasIcon = row && row->strNPC_Icon != "0";
    if (row && !(reasons & MiniMap::QuestTarget))
        show(MiniMap::HasFunction, hasIcon ? row->strNPC_Icon : dot, AtlasType::BundleUIAtlas, Color::White,
             hasIcon ? 3 : 0);
    show(MiniMap::QuestTarget, dot, AtlasType::SprietAtlas, green);
    show(MiniMap::Killer, killer, AtlasType::BundleIconAtlas, {0.5529f, 0.0512f, 0, 1}, 3);
    show(MiniMap::Monster, dot, AtlasType::BundleIconAtlas, {1, 0, 0, 1});
    show(MiniMap::Boss, boss, AtlasType::BundleIconAtlas, Color::White, 5);
    show(MiniMap::OrangeNpc, dot, AtlasType::BundleIconAtlas, orange);
    show(MiniMap::Occupier, killer, AtlasType::BundleIconAtlas, orange);
    show(MiniMap::GreenNpc, dot, AtlasType::BundleIconAtlas, green);
    show(MiniMap::YellowNpc, dot, AtlasType::BundleIconAtlas, {1, 0.92157f, 0.01569f, 1});
    const auto colourOf = [](const char* code) {
        Color colour;
        Color::TryParse(code, colour);
        return colour;
    };
    show(MiniMap::FriendInSiege, dot, AtlasType::BundleIconAtlas, colourOf(SiegeRules::ColourOfFriends));
    show(MiniMap::FoeInSiege, dot, AtlasType::BundleIconAtlas, colourOf(SiegeRules::ColourOfFoes));
    show(MiniMap::CastleOutsider, killer, AtlasType::BundleIconAtlas, {0, 1, 1, 1});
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
