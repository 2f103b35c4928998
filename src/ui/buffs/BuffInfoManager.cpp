/*
 * Keeps the bar of icons for what works on the player's character. News from the field about
 * buffs, states and items leads to ShowEffect or HideEffect, which work on icons in a grid: they
 * are filled, sorted and hidden, and hidden ones are used again. Transformation, guardian,
 * villain, class ability and the dots for lasting effects have places of their own, which
 * SetBuffIcon refreshes together. Changes to what is shown end with FitIcons where they affect the
 * number of icons that it counts. Whether the bar is folded is kept in the preferences.
 */
#include "ui/buffs/BuffInfoManager.h"

#include "engine/ClassInfo.h"
#include "engine/Preferences.h"
#include "engine/template/Optional.h"
#include "engine/ui/GridLayout.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/world/Animation.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/player/PlayData.h"
#include "game/records/BuffRecords.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_BuffInfo.h"
#include "ui/buffs/AdditionalEffects.h"
#include "ui/buffs/BuffInfoSmallIcon.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/TablePictures.h"
#include "ui/hud/BaseScreenUI.h"
#include "world/FieldNews.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(BuffInfoManager, Component,
          FIELDS(BuffInfoSmallIcon_, GridLayoutGroup, BuffInfoSmallIcon_AddEffect, BuffInfoSmallIcon_Transform,
                 BuffInfoSmallIcon_SinSu, BuffInfoSmallIcon_CharAblilty, BuffInfoSmallIcon_Villain,
                 buffInfoSmallIcon_TendencyRemain, BuffInfoSmallIcon_SuJib, Image_Hide, animation),
          ACTIONS(ClickHide, Clear, SetEffectIcon, HideEffectIcon))
// For layouts. The usual one has the dots for collections, too.
OPTIONAL(BuffInfoManager, BuffInfoSmallIcon_SuJib, SetEffectIcon, HideEffectIcon, Clear)

using EffectSource = BuffInfoSmallIcon::Source;

static const char* const FoldKey = "BuffHide";
// States and items get this in place of a type, as only buffs have an iBuff_Type.
static constexpr int InNoOrder = BuffInfoSmallIcon::InNoOrder;

// The order of the icons in the bar, by iBuff_Type of the server's table of buffs. These kinds have no names, and
// aren't a BuffType. The table in content/ only has 0. Kinds that aren't in this list come last.
static const List<int> BuffInfo_TypeOrder_List{21, 18, 20, 0,  17, 1,  2,  3,  4,  5, 6,
                                               7,  8,  9,  10, 11, 12, 13, 16, 19, 22};
// The position in the list is the rank: type 21 gives 0, type 0 gives 3. Type 14 isn't in the list
// and gets the largest int, so it sorts behind all listed ones.
static int PlaceOf(const BuffInfoSmallIcon& icon) {
    const int place = BuffInfo_TypeOrder_List.IndexOf(icon.iBuff_Type);
    return place < 0 ? std::numeric_limits<int>::max() : place;
}

// --- Folding

void BuffInfoManager::SetHide() {
    // Only applies the saved state, so it can be called at any time without folding or unfolding
    // the bar.
    const bool isFolded = Preferences().GetInt(FoldKey) != 0;
    if (animation) animation->Play(isFolded ? "TopBuffIconClose" : "TopBuffIconOpen");
    GridLayoutGroup->Parent()->SetActive(!isFolded); // the parent also holds the icons with fixed places
    if (Image_Hide) Image_Hide->Object().SetLocalRotation(Quaternion::Euler({0, 0, isFolded ? 180.f : 0.f}));
}
void BuffInfoManager::ClickHide() {
    // Saved first, because SetHide reads the new state from the preferences.
    Preferences().SetInt(FoldKey, Preferences().GetInt(FoldKey) == 0 ? 1 : 0);
    SetHide();
}

// --- The icons

List<Ref<BuffInfoSmallIcon>> BuffInfoManager::Icons() const {
    List<Ref<BuffInfoSmallIcon>> icons;
    // Child 0 isn't treated as an icon for an effect, so the loop starts at 1, as in
    // SortBuffIcons. Hidden icons are included; callers that want only visible ones must test for
    // it.
    for (int i = 1; i < GridLayoutGroup->ChildCount(); ++i)
        if (Ref<BuffInfoSmallIcon> icon = GridLayoutGroup->Child(i)->GetComponent<BuffInfoSmallIcon>()) icons.Add(icon);
    return icons;
}

// The copy is switched on here because the original may be hidden. It still has the original's
// content until ShowEffect fills it.
Ref<BuffInfoSmallIcon> BuffInfoManager::Instantiate_NewSmallIcon() {
    const Ref<SceneObject> made = SceneObject::Copy(&BuffInfoSmallIcon_->Object(), GridLayoutGroup);
    made->SetLocalScale(Vector3::One);
    made->SetActive(true);
    return made->GetComponent<BuffInfoSmallIcon>();
}

// Looks for the icon that already stands for this effect, then for a hidden one to use again, and
// makes a new one only if both fail. The first search must go through all icons before the second
// starts, or an effect could get a second icon.
Ref<BuffInfoSmallIcon> BuffInfoManager::IconFor(EffectSource from, int id) {
    const List<Ref<BuffInfoSmallIcon>> icons = Icons();
    for (const Ref<BuffInfoSmallIcon>& icon : icons)
        if (icon->Shows(from, id)) return icon;
    for (const Ref<BuffInfoSmallIcon>& icon : icons)
        if (!IsShown(icon) && !icon->IsPicture()) return icon;
    return Instantiate_NewSmallIcon();
}

// The array exists for its initializer, which adds the listeners when the program starts. Each of
// them does nothing while the bar isn't on screen.
static const int barFollows[] = {
    FieldNews::OwnBuffCame.Add([](int buff) {
        // The row gives the type that decides the place in the bar; a buff without one isn't
        // shown.
        const _TextData_BuffInfo* row = TextDataHolder::GetTextData_BuffInfo().m_dicTextData_BuffInfo.Get(buff);
        const auto bar = OnScreen(&BaseScreenUI::BuffInfoManager_);
        // The record must already be in dicApplyBuff when this news goes out.
        if (bar && row) bar->AddBuffIcon(OwnCharacter()->dicApplyBuff[buff], row->iBuff_Type);
    }),
    FieldNews::OwnBuffGoes.Add([](int buff) {
        if (const auto bar = OnScreen(&BaseScreenUI::BuffInfoManager_)) bar->RemoveBuffIcon(buff);
    }),
    FieldNews::OwnStateCame.Add([](int state) {
        if (const auto bar = OnScreen(&BaseScreenUI::BuffInfoManager_)) bar->AddBuffIcon_SpecialSkill(state);
    }),
    FieldNews::OwnStateGoes.Add([](int state) {
        if (const auto bar = OnScreen(&BaseScreenUI::BuffInfoManager_)) bar->RemoveStateIcon(state);
    }),
    FieldNews::OwnItemWorks.Add([](int item) {
        if (const auto bar = OnScreen(&BaseScreenUI::BuffInfoManager_)) bar->AddShortIcon(item);
    }),
    FieldNews::OwnItemEnds.Add([](int item) {
        if (const auto bar = OnScreen(&BaseScreenUI::BuffInfoManager_)) bar->RemoveShortIcon(item);
    }),
};
// An effect that is already over changes nothing, not even an icon that shows it. The order
// matters: the icon gets its content before sorting, which compares types, and is visible before
// FitIcons counts.
void BuffInfoManager::ShowEffect(EffectSource from, const std::shared_ptr<IBuff_Base>& record, int type) {
    if (!record->bHasBuff()) return;
    const Ref<BuffInfoSmallIcon> icon = IconFor(from, record->i32Index());
    icon->Object().SetName(fmt::format("BuffInfoSmallIcon_{}_{}", type, record->i32Index()));
    icon->SetBuffIcon(from, record, type);
    SortBuffIcons(&icon->Object());
    icon->Object().SetActive(true);
    FitIcons();
}
// The source belongs to the key, as a buff, a state and an item may have the same number. The icon
// is only hidden, so that IconFor can use it again.
void BuffInfoManager::HideEffect(EffectSource from, int id) {
    for (const Ref<BuffInfoSmallIcon>& icon : Icons())
        if (icon->Shows(from, id)) icon->Object().SetActive(false);
    FitIcons();
}
void BuffInfoManager::AddBuffIcon(const std::shared_ptr<IBuff_Base>& Ibuff_Base, int iBuff_Type) {
    ShowEffect(EffectSource::Buff, Ibuff_Base, iBuff_Type);
}
void BuffInfoManager::AddBuffIcon_SpecialSkill(int sid) {
    // A state that has already left the character's records is ignored.
    if (const auto state = OwnCharacter()->dicApplySpecialSkill.Get(sid))
        ShowEffect(EffectSource::State, state, InNoOrder);
}
void BuffInfoManager::RemoveBuffIcon(int sid) {
    HideEffect(EffectSource::Buff, sid);
}
void BuffInfoManager::RemoveStateIcon(int state) {
    HideEffect(EffectSource::State, state);
}
void BuffInfoManager::AddShortIcon(int sid) {
    // Items have no record among the character's buffs, so one is made from the number, which
    // RemoveShortIcon later uses to find the icon.
    ShowEffect(EffectSource::Item, std::make_shared<ItemEffect>(sid), InNoOrder);
}
void BuffInfoManager::RemoveShortIcon(int sid) {
    HideEffect(EffectSource::Item, sid);
}
// Leaves the icons that are mere pictures, and those with fixed places aren't in the grid's list
// at all.
void BuffInfoManager::Clear() {
    for (const Ref<BuffInfoSmallIcon>& icon : Icons())
        if (!icon->IsPicture()) icon->Object().SetActive(false);
    FitIcons();
}
void BuffInfoManager::SortBuffIcons(const Ref<SceneObject>& newBuffObject) {
    // The new icon is put in by hand because it may still be hidden, and the loop takes only
    // visible ones.
    List<Ref<BuffInfoSmallIcon>> sorted{newBuffObject->GetComponent<BuffInfoSmallIcon>()};
    for (int i = 1; i < GridLayoutGroup->ChildCount(); ++i) {
        const Ref<SceneObject> child = GridLayoutGroup->Child(i);
        const Ref<BuffInfoSmallIcon> icon = child->GetComponent<BuffInfoSmallIcon>();
        // An icon that is shown anew may be visible already; without the last test it would be in
        // the list twice.
        if (icon && child->ActiveSelf() && child != newBuffObject) sorted.Add(icon);
    }
    // Sort keeps the order of equal icons, so the new icon comes first among those of its type.
    sorted.Sort([](const auto& a, const auto& b) { return PlaceOf(*a) < PlaceOf(*b); });
    // The visible icons take the places from 1 on, which leaves child 0 in front and pushes hidden
    // icons behind them.
    for (int i = 0; i < sorted.Count(); ++i) sorted[i]->Object().SetSiblingIndex(i + 1);
}

// Above the quests there is room for one line of icons. If there are more, all icons shrink so that two lines fit.
void BuffInfoManager::FitIcons() {
    constexpr int OneLine = 6;
    constexpr float Usual = 42, Small = 29;
    // Each visible icon counts as 1. Four in the grid, the transformation and the dots make 6 and
    // keep the size of 42; a seventh brings all down to 29. The icons for collections and for the
    // remaining tendency aren't counted.
    int shown = IsShown(BuffInfoSmallIcon_Transform) + IsShown(BuffInfoSmallIcon_SinSu) +
                IsShown(BuffInfoSmallIcon_CharAblilty) + IsShown(BuffInfoSmallIcon_Villain) +
                IsShown(BuffInfoSmallIcon_AddEffect);
    for (const Ref<BuffInfoSmallIcon>& icon : Icons()) shown += IsShown(icon);
    const float size = shown > OneLine ? Small : Usual;
    // The group of fixed places is found through the icon for the transformation. In a layout
    // without that icon, only the grid is resized.
    const Ref<SceneObject> fixed =
        BuffInfoSmallIcon_Transform ? BuffInfoSmallIcon_Transform->Object().Parent() : nullptr;
    for (const Ref<SceneObject>& group : {fixed, GridLayoutGroup})
        if (const Ref<GridLayout> grid = group ? group->GetComponent<GridLayout>() : nullptr)
            grid->SetCellSize({size, size});
}

// --- What lasts

void BuffInfoManager::SetBuffIcon() {
    // In a layout without the dots the whole refresh is skipped, including the other fixed places.
    if (!BuffInfoSmallIcon_AddEffect) return;
    const PlayData& own = *Game()._PlayData;
    // An index of 0 means that there is no transformation; null then hides the icon. The guardian
    // below works the same way.
    SetTransformIcon(own.TransformInfo->_i32TransformIndex != 0 ? own.TransformInfo : nullptr);
    SetSinsuIcon(own.SinsuInfo->_i32SinsuIndex != 0 ? own.SinsuInfo : nullptr);
    SetVillain(own._VillainDebuff->bHasBuff());
    SetPKICon();
    ShowPart(BuffInfoSmallIcon_AddEffect, AdditionalEffects::IsAnyHeld());
    BuffInfoSmallIcon_AddEffect->Image_Icon->SetSprite(
        UIManager::instance->GetSprite("AddEffectDots", AtlasType::BundleBaseScreenAtlas));
    const auto ability = std::make_shared<ClassAbility>();
    ShowPart(BuffInfoSmallIcon_CharAblilty, ability->bHasBuff());
    // Filled only if it is shown, which also covers a layout that doesn't have this icon.
    if (IsShown(BuffInfoSmallIcon_CharAblilty)) BuffInfoSmallIcon_CharAblilty->SetTransformIcon(ability);
    // The setters above have fitted the icons already, but the dots and the class ability have
    // changed since then.
    FitIcons();
}
// Only switches the dots on. Without such a skill they stay as they are, since another lasting
// effect may still need them; SetBuffIcon is what can switch them off.
void BuffInfoManager::SetPassiveSkill() {
    if (AdditionalEffects::ComesFromAnySkill()) ShowPart(BuffInfoSmallIcon_AddEffect, true);
    FitIcons();
}
// Registered when the program starts, so a change in the list of skills reaches the dots without a
// full refresh.
static const bool dotsFollow = News::Hears(Refresh::SkillList, [] {
    if (const auto bar = OnScreen(&BaseScreenUI::BuffInfoManager_)) bar->SetPassiveSkill();
});

// --- Icons with places of their own

void BuffInfoManager::SetTransformIcon(const std::shared_ptr<IBuff_Base>& Buff) {
    // Null hides the icon and leaves its old content, which is replaced before it is shown for
    // another buff.
    ShowPart(BuffInfoSmallIcon_Transform, Buff != nullptr);
    if (Buff && BuffInfoSmallIcon_Transform) BuffInfoSmallIcon_Transform->SetTransformIcon(Buff);
    FitIcons();
}
void BuffInfoManager::SetSinsuIcon(const std::shared_ptr<IBuff_Base>& Buff) {
    ShowPart(BuffInfoSmallIcon_SinSu, Buff != nullptr);
    if (Buff && BuffInfoSmallIcon_SinSu) BuffInfoSmallIcon_SinSu->SetSinsuBuffIcon(Buff);
    FitIcons();
}
void BuffInfoManager::SetVillain(bool Active) {
    ShowPart(BuffInfoSmallIcon_Villain, Active);
    // The picture comes from the player's own record, not from the caller, who only says whether
    // to show it.
    if (Active && BuffInfoSmallIcon_Villain) DrawBuffIcon(BuffInfoSmallIcon_Villain, *Game()._PlayData->_VillainDebuff);
    FitIcons();
}
void BuffInfoManager::SetEffectIcon(int type, bool bOnOff) {
    // Other types are ignored. No FitIcons is needed, as this icon isn't among those it counts.
    if (type == ItemCollections) ShowPart(BuffInfoSmallIcon_SuJib, bOnOff);
}
void BuffInfoManager::HideEffectIcon(int type) {
    SetEffectIcon(type, false);
}
void BuffInfoManager::SetPKICon() {
    // The record is passed on even while the debuff isn't there, so the icon itself has to handle
    // that case.
    if (buffInfoSmallIcon_TendencyRemain)
        buffInfoSmallIcon_TendencyRemain->SetPKGradeRemain(Game()._PlayData->_VillainDebuff);
}
