#include "ui/maps/MiniMapMark.h"

#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "game/rules/ClanStanding.h"
#include "game/rules/SiegeRules.h"
#include "game/texts/PkGrades.h"
#include "map/MapManage.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/maps/MiniMap.h"
#include "world/NPC.h"
#include "world/PC.h"
#include "world/QuestPrey.h"
#include "world/field/AssetInfos.h"
#include "world/field/FieldObjectManage.h"

#include <optional>

COMPONENT(Object_On_MiniMap_Base, Component, FIELDS(_Image_ICon), ACTIONS())

void Object_On_MiniMap_Base::SizeInit(Vector2 size) {
    Object().SetLocalScale(Vector3::One);
    Object().Rectangle()->SetMeasuredSize(size);
}

void Object_On_MiniMap_Base::SetImage(const std::string& icon, AtlasType atlas, const Color& color) {
    const std::shared_ptr<Sprite> sprite = UIManager::instance->GetSprite(icon, atlas);
    _Image_ICon->SetSprite(sprite);
    _Image_ICon->SetColor(sprite ? color : Color::Clear);
}
void Object_On_MiniMap_Base::SetCharacter(const Ref<Character>& character, const MarkLook& look) {
    _Character_Target = character;
    SetImage(look.Icon, look.Atlas, look.Colour);
    SizeInit(Vecter2_Seted_Delta * look.CustumDeltaAddValue);
}

namespace {
constexpr const char *Dot = "2914KUI_Etc1_white", *Skull = "Icon_PK_Mini_Map_02";
constexpr Color OfSacredObjects{1, 0.40559f, 0, 1}; // orange, also for who carries the power of one

// A kind of mark: which characters get it, and what it looks like.
template <typename Who>
struct MarkKind {
    bool (*IsFor)(Who& who);
    const char* Icon;
    Color Colour;
    float Size = 1; // how many times larger than usual
    AtlasType Atlas = AtlasType::BundleIconAtlas;
};

bool IsKiller(const PC& player) {
    return !Game().CheckPartyFieldUnique(player.unique) && PkGrades::IsMurderer(player.tendecy) &&
           StandingOfClan(ClanOf(&player)) != ClanStanding::Own;
}

// The further down a kind stands, the more it says. So if several fit, the last one is shown, but as large as the
// largest of them, so that nobody is harder to see by it.
const std::vector<MarkKind<NPC>>& KindsOfNpcs() {
    static const std::vector<MarkKind<NPC>> kinds{
        {[](NPC& npc) { return npc.CheckMainQuestTarget_New(); }, Dot, ColourOfPrey, 1, AtlasType::SprietAtlas},
        {[](NPC& npc) { return npc.Row()->Type() == NpcType::SharedMonster; }, Dot, Color::Red},
        {[](NPC& npc) { return npc.Row()->Type() == NpcType::SharedBoss; }, "Icon_npc_boss", Color::White, 5},
        // On the map of a castle: what the two sides fight for.
        {[](NPC& npc) { return SiegeRules::IsSacredObject(npc.Row()->iNPC_Index); }, Dot, OfSacredObjects},
        {[](NPC& npc) { return SiegeRules::IsGate(npc.Row()->iNPC_Index); }, Dot, Color::Green},
        {[](NPC& npc) { return npc.Row()->iNPC_Index == SiegeRules::SignBoard; }, Dot, Color::Yellow},
    };
    return kinds;
}
const std::vector<MarkKind<PC>>& KindsOfPlayers() {
    constexpr Color DarkRed{0.5529f, 0.0512f, 0, 1}, Cyan{0, 1, 1, 1};
    static const std::vector<MarkKind<PC>> kinds{
        {[](PC& player) { return IsKiller(player); }, Skull, DarkRed, 3},
        // Whoever carries the power of a sacred object.
        {[](PC& player) { return player.CastleBuff_Check(); }, Skull, OfSacredObjects},
        {[](PC& player) { return player.isCastleOutSide && IsOnCastleMap(); }, Skull, Cyan},
    };
    return kinds;
}

template <typename Who>
std::optional<MarkLook> LookByKind(Who& who, const std::vector<MarkKind<Who>>& kinds) {
    std::optional<MarkLook> look;
    float size = 0;
    for (const MarkKind<Who>& kind : kinds)
        if (kind.IsFor(who)) {
            size = std::max(size, kind.Size);
            look = MarkLook{kind.Icon, kind.Atlas, kind.Colour, size};
        }
    return look;
}

std::optional<MarkLook> LookOf(NPC& npc) {
    if (const auto look = LookByKind(npc, KindsOfNpcs())) return look;
    if (!npc.Row()->DoesMoreThanTalk()) return {};
    // Merchants and the like are marked with the icon of their row.
    constexpr float OfIcons = 3;
    const std::string& icon = npc.Row()->strNPC_Icon;
    const bool hasIcon = icon != "0";
    return MarkLook{hasIcon ? icon : Dot, AtlasType::BundleUIAtlas, Color::White, hasIcon ? OfIcons : 1};
}
} // namespace

std::optional<MarkLook> MiniMap::CheckNeedCharcter(const Ref<Character>& character) {
    if (!character || !Game()._FieldObjectManage->liveFieldDic.Contains(character->unique)) return {};
    if (const Ref<NPC> npc = character.As<NPC>(); npc && npc->myType == CharacterType::NPC)
        return npc->Row() ? LookOf(*npc) : std::nullopt;
    if (const Ref<PC> player = character.As<PC>(); player && player->myType == CharacterType::PC)
        return LookByKind(*player, KindsOfPlayers());
    return {};
}

Ref<Component> Object_On_MiniMap_Base::Instantiate() {
    return SceneObject::Copy(&Object())->GetComponent<Object_On_MiniMap_Base>();
}
void Object_On_MiniMap_Base::OnOutPooled() {
    Object().SetActive(true);
}
void Object_On_MiniMap_Base::OnPooled() {
    _Character_Target = nullptr;
    Object().SetActive(false);
}
