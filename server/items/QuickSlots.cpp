// The slots of the bar, those of skills that are always on, and the potions beside the bar.
#include "protocol/Combat.h"
#include "protocol/Items.h"
#include "protocol/enums/BagActions.h"
#include "protocol/enums/Items.h"
#include "server/Feature.h"
#include "server/growth/SkillState.h"

namespace Server {

static void SetQuickSlot(GameServer& server, Session& session, const CP_QuickSlot& request) {
    Hero& hero = *session.Playing->Self;
    SP_QuickSlot answer;
    answer.type = request.type;
    answer.Index = request.Index;
    answer.SlotNum = request.SlotNum;
    answer.u64ItemUnique = request.u64ItemUnique;
    const size_t place = static_cast<size_t>(request.SlotNum);
    answer.iResult = ENUM_ALL_ERROR_FAILED;
    const auto isUsed = [&](int skill) { return hero.SkillLevel(skill) > 0 && server.world.Skills.at(skill).IsUsed(); };
    if (SkillBar::Place* ofSkills = hero.Of<SkillBar>().At(request.SlotNum)) {
        const bool isPut = request.type == static_cast<int>(CP_QuickSlot_Type::Regist_ActiveSkill);
        if (isPut ? isUsed(request.Index) : request.type == static_cast<int>(CP_QuickSlot_Type::Delete_ActiveSkill)) {
            *ofSkills = {isPut ? int{request.Index} : 0};
            answer.iResult = SUCCESS;
        }
        return session.Send(answer);
    }
    if (place >= hero.QuickSlots.size()) return session.Send(answer);
    auto put = [&](bool isAllowed, const QuickSlot& what) {
        if (!isAllowed) return;
        hero.QuickSlots[place] = what;
        answer.iResult = SUCCESS;
    };
    switch (static_cast<CP_QuickSlot_Type>(request.type)) {
    case CP_QuickSlot_Type::RegistItem:
        put(hero.Find(request.u64ItemUnique), {SlotContent::Item, request.Index, request.u64ItemUnique, false});
        break;
    case CP_QuickSlot_Type::Regist_ActiveSkill: put(isUsed(request.Index), {SlotContent::Skill, request.Index}); break;
    case CP_QuickSlot_Type::Delete:
    case CP_QuickSlot_Type::Delete_ActiveSkill: put(true, {}); break;
    case CP_QuickSlot_Type::Regist_PassiveSkill:
    case CP_QuickSlot_Type::Delete_PassiveSkill: {
        const bool isPut = request.type == static_cast<int>(CP_QuickSlot_Type::Regist_PassiveSkill);
        PassivePlaces::Set& passive = hero.Of<PassivePlaces>().Now();
        if (place >= passive.size() || (isPut && hero.SkillLevel(request.Index) < SkillBars::LeastPassiveLevel)) break;
        passive[place] = isPut ? int{request.Index} : 0;
        answer.iResult = SUCCESS;
        break;
    }
    default: break;
    }
    session.Send(answer);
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
static void SetPotion(GameServer& server, Session& session, const CP_Posion_Regist& request) {
    Hero& hero = *session.Playing->Self;
    auto kind = server.world.Items.find(request.iItemIndex);
    SP_Posion_Regist answer;
    if (kind == server.world.Items.end() || kind->second.MainPotionFrom > hero.Level)
        answer.iResult = ENUM_ALL_ERROR_FAILED;
    else if (kind->second.Is(ItemDetailType::HEALTHPOTION))
        hero.HpPotion = request.iItemIndex;
    else if (kind->second.Is(ItemDetailType::MANAPOTION))
        hero.MpPotion = request.iItemIndex;
    TellPotions(session, answer);
}
// Whoever has used up his potion goes on with the strongest other one, as clients choose it.
static void TakeNextPotion(GameServer& server, Session& session) {
    const World& world = server.world;
    Hero& hero = *session.Playing->Self;
    const auto next = [&](int main, ItemDetailType kind, Item_Option gain) {
        if (main == 0 || hero.CountOf(main) > 0) return main;
        const ItemKind* strongest = nullptr;
        for (const OwnedItem& item : hero.Items) {
            const ItemKind& other = world.Items.at(item.Index);
            const bool isForSieges = other.Special != 0;
            if (!other.Is(kind) || isForSieges || other.MainPotionFrom > hero.Level) continue;
            if (!strongest || other.Stat(static_cast<int>(gain)) > strongest->Stat(static_cast<int>(gain)))
                strongest = &other;
        }
        return strongest ? strongest->Index : main;
    };
    const int hp = next(hero.HpPotion, ItemDetailType::HEALTHPOTION, Item_Option::ITO_HP_RECOVERY);
    const int mp = next(hero.MpPotion, ItemDetailType::MANAPOTION, Item_Option::ITO_MP_RECOVERY);
    if (hp == hero.HpPotion && mp == hero.MpPotion) return;
    hero.HpPotion = hp;
    hero.MpPotion = mp;
    TellPotions(session);
}

static const Answers<SetQuickSlot, SetQuickSlotAuto, SetPotion> quickSlots(Stage::Loading);
static const EachSecond potions(TakeNextPotion);

} // namespace Server
