// The quick slots of the bars, the places of passive skills, and the two potion buttons beside the bar.
#include "protocol/Combat.h"
#include "protocol/Items.h"
#include "protocol/enums/BagActions.h"
#include "protocol/enums/Items.h"
#include "server/Feature.h"
#include "server/growth/SkillState.h"

namespace Server {

// Whether the hero has learned the skill, and it isn't a passive one.
static bool IsUsedBy(const Hero& hero, const World& world, int skill) {
    return hero.SkillLevel(skill) > 0 && world.Skills.at(skill).IsUsed();
}
// These three do what the request asks, or return false if that isn't possible.
static bool ChangeSkillBar(SkillBar::Place& slot, const Hero& hero, const World& world, const CP_QuickSlot& request) {
    switch (static_cast<CP_QuickSlot_Type>(request.type)) {
    case CP_QuickSlot_Type::Regist_ActiveSkill:
        if (!IsUsedBy(hero, world, request.Index)) return false;
        slot = {.Skill = request.Index};
        return true;
    case CP_QuickSlot_Type::Delete_ActiveSkill: slot = {}; return true;
    default: return false;
    }
}
static bool ChangePassive(Hero& hero, size_t place, int skill) { // skill 0 empties the place
    PassivePlaces::Set& passive = hero.Of<PassivePlaces>().Now();
    if (place >= passive.size()) return false;
    passive[place] = skill;
    return true;
}
static bool ChangeSlot(Hero& hero, const World& world, const CP_QuickSlot& request) {
    const size_t place = static_cast<size_t>(request.SlotNum);
    if (place >= hero.QuickSlots.size()) return false;
    QuickSlot& slot = hero.QuickSlots[place];
    switch (static_cast<CP_QuickSlot_Type>(request.type)) {
    case CP_QuickSlot_Type::RegistItem:
        if (!hero.Find(request.u64ItemUnique)) return false;
        slot = {SlotContent::Item, request.Index, request.u64ItemUnique, false};
        return true;
    case CP_QuickSlot_Type::Regist_ActiveSkill:
        if (!IsUsedBy(hero, world, request.Index)) return false;
        slot = {SlotContent::Skill, request.Index};
        return true;
    case CP_QuickSlot_Type::Delete:
    case CP_QuickSlot_Type::Delete_ActiveSkill: slot = {}; return true;
    case CP_QuickSlot_Type::Regist_PassiveSkill:
        return hero.SkillLevel(request.Index) >= SkillBars::LeastPassiveLevel &&
               ChangePassive(hero, place, request.Index);
    case CP_QuickSlot_Type::Delete_PassiveSkill: return ChangePassive(hero, place, 0);
    default: return false;
    }
}
static void SetQuickSlot(GameServer& server, Session& session, const CP_QuickSlot& request) {
    Hero& hero = *session.Playing->Self;
    SP_QuickSlot answer;
    answer.type = request.type;
    answer.Index = request.Index;
    answer.SlotNum = request.SlotNum;
    answer.u64ItemUnique = request.u64ItemUnique;
    SkillBar::Place* ofSkills = hero.Of<SkillBar>().At(request.SlotNum);
    const bool isDone =
        ofSkills ? ChangeSkillBar(*ofSkills, hero, server.world, request) : ChangeSlot(hero, server.world, request);
    session.Send(answer, isDone ? SUCCESS : ENUM_ALL_ERROR_FAILED);
}

static void SetQuickSlotAuto(GameServer&, Session& session, const CP_QuickSlot_Auto& request) {
    Hero& hero = *session.Playing->Self;
    SP_QuickSlot_Auto answer;
    answer.iType = request.iType;
    answer.iQuickSlotIndex = request.iQuickSlotIndex;
    const bool isOn = request.iType == static_cast<int>(SP_QuickSlot_Auto_Type::Auto);
    if (request.iType == static_cast<int>(SP_QuickSlot_Auto_Type::All_AutoOff))
        for (QuickSlot& slot : hero.QuickSlots) slot.IsAuto = false;
    else if (SkillBar::Place* ofSkills = hero.Of<SkillBar>().At(request.iQuickSlotIndex))
        ofSkills->IsAuto = isOn && ofSkills->Skill != 0;
    else if (request.iQuickSlotIndex >= 0 && request.iQuickSlotIndex < static_cast<int>(hero.QuickSlots.size()))
        hero.QuickSlots[static_cast<size_t>(request.iQuickSlotIndex)].IsAuto = isOn;
    else
        answer.iResult = ENUM_ALL_ERROR_QUICKSLOT_AUTO_INDEX;
    session.Send(answer);
}

static void TellPotions(Session& session, SP_Posion_Regist news = {}) {
    const Hero& hero = *session.Playing->Self;
    news.iPosionQuick[0] = hero.HpPotion;
    news.iPosionQuick[1] = hero.MpPotion;
    session.Send(news);
}

namespace {
struct PotionChoices {
    // Whether the player has chosen a weaker potion although he had a stronger one.
    bool KeepsHp = false, KeepsMp = false;
};
struct PotionPlace {
    int& Main;
    bool& IsKept;
    ItemDetailType Kind;
    Item_Option Gain;
};
std::array<PotionPlace, 2> PotionPlacesOf(Hero& hero) {
    PotionChoices& choices = hero.Of<PotionChoices>();
    return {PotionPlace{hero.HpPotion, choices.KeepsHp, ItemDetailType::HEALTHPOTION, Item_Option::ITO_HP_RECOVERY},
            PotionPlace{hero.MpPotion, choices.KeepsMp, ItemDetailType::MANAPOTION, Item_Option::ITO_MP_RECOVERY}};
}
bool IsForSieges(const ItemKind& potion) {
    return potion.Special != 0;
}
// The strongest potion in the bag that the hero may drink; null when there is none. Those for sieges are only used when
// the player chooses them. The client looks for a better one in the same way (AutoManager::StrongestLike).
const ItemKind* StrongestPotion(const World& world, const Hero& hero, const PotionPlace& place) {
    const auto gain = [&](const ItemKind& kind) { return kind.Stat(static_cast<int>(place.Gain)); };
    const ItemKind* strongest = nullptr;
    for (const OwnedItem& item : hero.Items) {
        const ItemKind& kind = world.Items.at(item.Index);
        if (!kind.Is(place.Kind) || IsForSieges(kind) || kind.MainPotionFrom > hero.Level) continue;
        if (!strongest || gain(kind) > gain(*strongest)) strongest = &kind;
    }
    return strongest;
}
bool IsStronger(const World& world, const ItemKind& one, const PotionPlace& place) {
    const int gain = static_cast<int>(place.Gain);
    const ItemKind& main = world.Items.at(place.Main);
    return !IsForSieges(main) && one.Stat(gain) > main.Stat(gain);
}
} // namespace

// The potion that takes the place of the present one: a stronger one that the player has got, unless he has chosen the
// weaker one himself, or the strongest other one when his is used up. Null: nothing changes.
static const ItemKind* NextPotion(const World& world, const Hero& hero, const PotionPlace& place) {
    if (place.Main == 0) return nullptr; // he has none there
    const ItemKind* strongest = StrongestPotion(world, hero, place);
    const bool isUsedUp = hero.CountOf(place.Main) == 0;
    if (!strongest || isUsedUp) return strongest;
    return !place.IsKept && IsStronger(world, *strongest, place) ? strongest : nullptr;
}

static void SetPotion(GameServer& server, Session& session, const CP_Posion_Regist& request) {
    const World& world = server.world;
    Hero& hero = *session.Playing->Self;
    auto kind = world.Items.find(request.iItemIndex);
    SP_Posion_Regist answer;
    if (kind == world.Items.end() || kind->second.MainPotionFrom > hero.Level) {
        answer.iResult = ENUM_ALL_ERROR_FAILED;
        return TellPotions(session, answer);
    }
    for (PotionPlace& place : PotionPlacesOf(hero)) {
        if (!kind->second.Is(place.Kind)) continue;
        place.Main = request.iItemIndex;
        const ItemKind* strongest = StrongestPotion(world, hero, place);
        place.IsKept = strongest && IsStronger(world, *strongest, place) && hero.CountOf(place.Main) > 0;
    }
    TellPotions(session, answer);
}
static void TakeBestPotion(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    bool isNew = false;
    for (PotionPlace& place : PotionPlacesOf(hero)) {
        const ItemKind* next = NextPotion(server.world, hero, place);
        if (!next) continue;
        place.Main = next->Index;
        place.IsKept = false;
        isNew = true;
    }
    if (isNew) TellPotions(session);
}

static const Answers<SetQuickSlot, SetQuickSlotAuto, SetPotion> quickSlots(Stage::Loading);
static const EachSecond potions(TakeBestPotion);

} // namespace Server
