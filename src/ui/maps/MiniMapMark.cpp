#include "ui/maps/MiniMapMark.h"

#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "game/rules/CampRulesCheck.h"
#include "game/rules/SiegeRules.h"
#include "game/texts/PkGrades.h"
#include "map/MapManage.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/maps/MiniMap.h"
#include "world/NPC.h"
#include "world/PC.h"
#include "world/field/AssetInfos.h"
#include "world/field/FieldObjectManage.h"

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
constexpr const char *Dot = "2914KUI_Etc1_white", *Skull = "Icon_PK_Mini_Map_02";
constexpr const char* OwnIcon = nullptr; // null: the icon comes from the NPC's row

// A kind of mark: which characters get it, and what it looks like.
template <typename Who>
struct MarkKind {
    bool (*IsFor)(Who& who);
    const char* Icon;
    Color Colour;
    float Size = 1; // 1 leaves the size that a fitting kind before it has given
    AtlasType Atlas = AtlasType::BundleIconAtlas;
};

Color ColourOfSide(const char* code) {
    Color colour;
    Color::TryParse(code, colour);
    return colour;
}
bool HasFunction(const NPC& npc) { // true for merchants and the like
    const int function = npc.Row()->iNPC_Function;
    return function != 0 && function != ToInt(enum_NpcFuntion::Talk);
}
bool IsKiller(const PC& player) {
    const uint32_t ownClan = OwnClanUnique();
    return !Game().CheckPartyFieldUnique(player.unique) && player.tendecy == PkGrades::Murderer &&
           (ownClan == 0 || ownClan != ClanOf(&player));
}

// If several kinds fit, the last one is shown.
const std::vector<MarkKind<NPC>>& KindsOfNpcs() {
    constexpr Color Orange{1, 0.40559f, 0, 1};
    static const std::vector<MarkKind<NPC>> kinds{
        {[](NPC& npc) { return HasFunction(npc) && !npc.CheckMainQuestTarget_New(); }, OwnIcon, Color::White},
        {[](NPC& npc) { return npc.CheckMainQuestTarget_New(); }, Dot, Color::Green, 1, AtlasType::SprietAtlas},
        {[](NPC& npc) { return npc.Row()->Kind() == NpcKind::SharedMonster; }, Dot, Color::Red},
        {[](NPC& npc) { return npc.Row()->Kind() == NpcKind::SharedBoss; }, "Icon_npc_boss", Color::White, 5},
        // On the map of a castle: what the two sides fight for, and then their soldiers.
        {[](NPC& npc) { return SiegeRules::IsSacredObject(npc.Row()->iNPC_Index); }, Dot, Orange},
        {[](NPC& npc) { return SiegeRules::IsGate(npc.Row()->iNPC_Index); }, Dot, Color::Green},
        {[](NPC& npc) { return npc.Row()->iNPC_Index == SiegeRules::SignBoard; }, Dot, Color::Yellow},
        {[](NPC& npc) { return npc.FightsForCastle() && SiegeRules::IsOwnSide(npc); }, Dot,
         ColourOfSide(SiegeRules::ColourOfFriends)},
        {[](NPC& npc) { return npc.FightsForCastle() && !SiegeRules::IsOwnSide(npc); }, Dot,
         ColourOfSide(SiegeRules::ColourOfFoes)},
    };
    return kinds;
}
const std::vector<MarkKind<PC>>& KindsOfPlayers() {
    constexpr Color DarkRed{0.5529f, 0.0512f, 0, 1}, Orange{1, 0.40559f, 0, 1}, Cyan{0, 1, 1, 1};
    static const std::vector<MarkKind<PC>> kinds{
        {[](PC& player) { return CampRulesCheck::IsFoe(player); }, Dot, Color::Red, 1.6f},
        {[](PC& player) { return IsKiller(player); }, Skull, DarkRed, 3},
        // Whoever carries the power of a sacred object.
        {[](PC& player) { return player.CastleBuff_Check(); }, Skull, Orange},
        {[](PC& player) { return player.isCastleOutSide && IsOnCastleMap(); }, Skull, Cyan},
    };
    return kinds;
}

template <typename Who>
uint32_t Fitting(const std::vector<MarkKind<Who>>& kinds, Who& who) {
    uint32_t fitting = 0;
    for (size_t i = 0; i < kinds.size(); ++i)
        if (kinds[i].IsFor(who)) fitting |= 1u << i;
    return fitting;
}
} // namespace

uint32_t MiniMap::CheckNeedCharcter(const Ref<Character>& character) {
    if (!character || !Game()._FieldObjectManage->liveFieldDic.Contains(character->unique)) return 0;
    if (const Ref<NPC> npc = character.As<NPC>(); npc && npc->myType == CharacterType::NPC)
        return npc->Row() ? Fitting(KindsOfNpcs(), *npc) : 0;
    if (const Ref<PC> player = character.As<PC>(); player && player->myType == CharacterType::PC)
        return Fitting(KindsOfPlayers(), *player);
    return 0;
}

void Object_On_MiniMap_Base::SetCharacter(const Ref<Character>& character) {
    _Character_Target = character;
    CustumDeltaAddValue = 1;
    const uint32_t fitting = MiniMap::CheckNeedCharcter(character);
    const Ref<NPC> npc = character.As<NPC>();
    const auto show = [&](const auto& kinds) {
        for (size_t i = 0; i < kinds.size(); ++i) {
            if (!(fitting & 1u << i)) continue;
            if (kinds[i].Icon == OwnIcon)
                ShowOwnIcon(*npc);
            else
                SetImage(kinds[i].Icon, kinds[i].Atlas, kinds[i].Colour);
            if (kinds[i].Size != 1) CustumDeltaAddValue = kinds[i].Size;
        }
    };
    if (npc)
        show(KindsOfNpcs());
    else
        show(KindsOfPlayers());
    Object().Rectangle()->SetSize(Vecter2_Seted_Delta * CustumDeltaAddValue);
}
void Object_On_MiniMap_Base::ShowOwnIcon(const NPC& npc) {
    constexpr float IconSize = 3;
    const std::string& icon = npc.Row()->strNPC_Icon;
    const bool hasIcon = icon != "0";
    SetImage(hasIcon ? icon : Dot, AtlasType::BundleUIAtlas, Color::White);
    if (hasIcon) CustumDeltaAddValue = IconSize;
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
