#include "game/rules/Learnable.h"

#include "engine/Numbers.h"
#include "game/GameMain.h"
#include "game/rules/HeldSkills.h"
#include "map/MapManage.h"
#include "protocol/enums/Items.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/combat/TextData_SkillTeaching.h"
#include "tables/quests/Sellers.h"
#include "tables/quests/TextData_NPCShopInfo.h"
#include "tables/world/TextData_WarpInfo.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

namespace Learnable {

int WayTo(int skill) {
    const SkillTerms terms = TextData_SkillTeaching::Table().For(skill);
    if (terms.TakesBook) return WayToSeller(TextData_SkillTeaching::BookOf(skill));
    const int teacher = ParseNumber<int>(TextDataHolder::GetTextData_Define().Value("SkillTeacherWarp")).value_or(0);
    return terms.Coins > 0 && TextDataHolder::GetTextData_WarpInfo().Find(teacher) ? teacher : 0;
}

// The price in coins; 0 if the skill can't be had for coins.
static int64_t PriceOf(int skill) {
    const SkillTerms terms = TextData_SkillTeaching::Table().For(skill);
    if (!terms.TakesBook) return terms.Coins;
    const int book = TextData_SkillTeaching::BookOf(skill);
    for (const auto& [index, ware] : TextDataHolder::GetTextData_NPCShopInfo().m_dicTextData_NPCShopInfo_New)
        if (book != 0 && ware->iNPCShop_ItemIndex == book &&
            TextData_NPCShopInfo::GetCostType(ware->iNPCShop_PriceType) == enum_CostType::Coin)
            return ware->GetNpcShop_PriceWithTax();
    return 0;
}

SkillLack LackFor(int skill) {
    const SkillTerms terms = TextData_SkillTeaching::Table().For(skill);
    const Ref<PC> own = OwnCharacter();
    return LackOf(terms, {.Level = own ? own->level : 0, .KnowsBefore = HeldSkills::Find(terms.Before) != nullptr});
}
// Whether the character fulfils all conditions for the skill except for its price.
static bool IsReadyFor(int skill) {
    const SkillTerms terms = TextData_SkillTeaching::Table().For(skill);
    if (terms.Gift != 0 || terms.ComesByItself() || HeldSkills::Find(skill)) return false;
    if (!OwnCharacter() || LackFor(skill) != SkillLack::Nothing) return false;
    const TextData_SKillInfo& skills = TextDataHolder::GetTextData_SKillInfo();
    return skills.IsCanLearn(skill) && skills.IsSkillShowUI(skill);
}
bool IsWithinReach(int skill) {
    if (!IsReadyFor(skill)) return false;
    const int64_t price = PriceOf(skill);
    return price > 0 && price <= Game().money && WayTo(skill) != 0;
}
int Cheapest(const List<int>& except) {
    if (!IsInVillage()) return 0;
    int found = 0;
    for (const auto& [skill, terms] : TextData_SkillTeaching::Table().All())
        if (!except.Contains(skill) && IsWithinReach(skill) && (found == 0 || PriceOf(skill) < PriceOf(found)))
            found = skill;
    return found;
}

} // namespace Learnable
