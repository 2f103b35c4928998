/*
 * Fills one row of the party list and handles the presses on it. Show ties the row to a member
 * through uUnique, so it has to run before ShowState and the click methods, which all work with
 * that id. SetBuff keeps the known effects in two dictionaries, and ShowBuffs paints the icons
 * from them after each change. The buttons and the buffs share one place, so ShowButtons swaps
 * them. What the player may do is decided by PartyRows and PartyTabUIContainer, not here.
 */
#include "ui/hud/ListItem_PartyList.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/SocialRecords.h"
#include "game/texts/Words.h"
#include "protocol/Social.h"
#include "protocol/enums/PartyActions.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_BuffInfo.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/TablePictures.h"
#include "ui/hud/PartyRows.h"
#include "ui/hud/PartyTabUIContainer.h"
#include "ui/social/PlayerLists.h"
#include "world/LifeBars.h"

// clang-format off
COMPONENT(ListItem_PartyList, Component,
    FIELDS(Text_Name, Text_LeaveOrBen, Image_MemberIcon, _Image_Order, _Image_MunpaIcon, _Image_MunpaMarkBg, Bar_HP,
        Bar_MP, BtnContainer, BuffContainer, Obj_PartyList_DelegatePartyLeaderButton, Image_BuffIcon, Image_DeBuffIcon),
    ACTIONS(Click, ClickLeave, ClickDelegatePartyLeader))
// clang-format on

namespace {
// 45 becomes 0.45. Without the cast the division would be one of integers and give 0 for
// everything below 100.
float PartOfBar(int hundredths) {
    return static_cast<float>(hundredths) / 100;
}

// A buff of which only the skill is known that gives it.
class BuffOfSkill : public ShownEffect {
public:
    BuffOfSkill(const std::string& icon, bool helps) : icon(icon), helps(helps) {}
    BuffPicture GetSprite() override { return {icon, AtlasType::BundleSkill}; }
    bool Helps() override { return helps; }

private:
    const std::string icon;
    const bool helps;
};
// An unknown skill is treated as one of type 0. It fails the test of the bits just like a skill
// that gives no buff, so both yield null.
std::shared_ptr<ShownEffect> FindBuffOfSkill(int index) {
    const _TextData_SKillInfo_New* skill = TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(index, 1);
    const int type = skill ? ToInt(skill->_SkillBaseType) : 0;
    if ((type & (SkillBaseBit::Buff | SkillBaseBit::Debuff)) == 0) return nullptr;
    // Only the Buff bit decides whether the effect helps, so a skill with both bits counts as a
    // good one.
    return std::make_shared<BuffOfSkill>(skill->Skill_Icon, (type & SkillBaseBit::Buff) != 0);
}
// The record gets no more than its number, which must be in the table. A number that isn't there
// gives null.
std::shared_ptr<ShownEffect> FindBuffItself(int index) {
    if (!TextDataHolder::GetTextData_BuffInfo().m_dicTextData_BuffInfo.Contains(index)) return nullptr;
    const auto record = std::make_shared<csBuff_ApplyInfo>();
    record->_i32BuffIndex = index;
    return record;
}
// Some servers name the skill that gives a buff, others the buff itself. No number means both, as a test of the tables
// makes sure. Null for other numbers.
std::shared_ptr<ShownEffect> FindMemberBuff(int number) {
    const auto ofSkill = FindBuffOfSkill(number);
    return ofSkill ? ofSkill : FindBuffItself(number);
}
} // namespace

// Keeps uUnique, so that Show can tell whether the row goes to the same member again. Whoever
// searches for a row by its id must therefore skip the hidden ones.
void ListItem_PartyList::Reset() {
    Object().SetActive(false);
    ShowButtons(false);
}

void ListItem_PartyList::Show(const PartyMemberInfo& member, int order) {
    Object().SetActive(true);
    // Has to be read before uUnique is overwritten below. After a Reset the former id is still
    // there, so a member who gets his old row back keeps his bars as they are until ShowState.
    const bool isOther = uUnique != member.charunique;
    dic_Buff.Clear(); // the server tells them anew after each list
    dic_DeBuff.Clear();
    ShowBuffs();
    uUnique = member.charunique;
    // The second member gets Icon_Party_02.
    if (_Image_Order)
        _Image_Order->SetSprite(
            UIManager::instance->GetSprite(fmt::format("Icon_Party_0{}", order), AtlasType::BundleUIAtlas));
    if (isOther) { // sets the bars at once, so that they don't glide there from the values of another member
        Bar_HP->SetValue(PartOfBar(member.fHp));
        Bar_MP->SetValue(PartOfBar(member.fMp));
    }
    // A symbol index of 0 stands for a member without a clan.
    const bool hasClan = member.stMunpaSimbolInfo._i32SymbolIndex != 0;
    PlayerLists::ShowClanMark(hasClan, member.stMunpaSimbolInfo, _Image_MunpaIcon, _Image_MunpaMarkBg);
}

void ListItem_PartyList::ShowState(const PartyMember& member) {
    // The plain name is kept for the request that hands over the party. The text in the row can't
    // serve for that, since NameOf may add the member's place to it.
    strTargetUserName = member.name;
    WriteText(Text_Name, PartyRows::NameOf(uUnique, member));
    WriteText(Text_LeaveOrBen, PartyRows::LeaveText(uUnique));
    PartyRows::ShowIcon(Image_MemberIcon, member);
    FillMemberLife(Bar_HP, member.HP);
    FillEnergyBar(Bar_MP, member.MP);
}

// Numbers that belong to neither a skill with a buff nor a buff are ignored. A sixth effect of one
// kind is dropped and not remembered, so it doesn't move up when one of the five ends.
void ListItem_PartyList::SetBuff(int buff, bool on) {
    constexpr int Most = 5; // icons for good buffs, and for bad ones
    const std::shared_ptr<ShownEffect> known = FindMemberBuff(buff);
    if (!known) return;
    // A number leads to the same kind of effect when the buff starts and when it ends, so the
    // removal looks into the dictionary that got it.
    auto& buffs = known->Helps() ? dic_Buff : dic_DeBuff;
    if (!on)
        buffs.Remove(buff);
    else if (!buffs.Contains(buff) && buffs.Count() < Most)
        buffs.Add(buff, known);
    ShowBuffs();
}
// The icon at place i shows the effect at place i. With two effects and five icons, the first two
// are drawn and the other three hidden. Effects beyond the last icon aren't painted.
void ListItem_PartyList::ShowBuffs() {
    for (const auto& [icons, buffs] :
         {std::pair(&Image_BuffIcon, &dic_Buff), std::pair(&Image_DeBuffIcon, &dic_DeBuff)}) {
        const List<std::shared_ptr<ShownEffect>> shown = buffs->Values();
        for (int i = 0; i < icons->Count(); ++i) {
            const Ref<Image>& icon = (*icons)[i];
            ShowPart(icon, shown.Has(i));
            if (icon && shown.Has(i)) DrawBuffIcon(icon, *shown[i]);
        }
    }
}

// --- The buttons of a member. They only open if the player may do something with this member

void ListItem_PartyList::ShowButtons(bool on) {
    // Remembered so that the next press on the row can turn it round.
    showsButtons = on;
    ShowPart(BtnContainer, on);
    ShowPart(BuffContainer, !on);
}
void ListItem_PartyList::Click() {
    // This stops a member without the right to expel at the rows of others. His own row always
    // opens.
    if (!PartyRows::CanLeave(uUnique)) return ToastWords("SYSTEM.COMMUNICATION.ERROR.MSG.4");
    const bool canHandOver = !PartyRows::IsOwn(uUnique) && PartyTabUIContainer::May(PartyAction::HandOver);
    ShowPart(Obj_PartyList_DelegatePartyLeaderButton, canHandOver);
    ShowButtons(!showsButtons);
}
void ListItem_PartyList::ClickLeave() {
    PartyRows::Leave(uUnique);
}
void ListItem_PartyList::ClickDelegatePartyLeader() {
    // Asked again, since the player may have lost the lead while the buttons were open.
    if (!PartyTabUIContainer::May(PartyAction::HandOver)) return ToastWords("SYSTEM.COMMUNICATION.ERROR.MSG.4");
    Game().networkMain->Party(uUnique, PartyAction::HandOver, Game().LimitMemberCnt, Game().ShareMethod_Auto,
                              strTargetUserName);
    ShowButtons(false);
}
