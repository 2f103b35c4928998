/*
 * Fills the older buff list for one of two tabs: what runs out on the own character, and what
 * lasts. Each redraw goes through ReSet, which hides all rows and then shows those that apply now.
 * Rows for passing effects and passive skills are copied from a template when first needed and
 * kept by key, while the lasting sources have fixed rows in the layout. News about buffs, items
 * and stats asks for a redraw through ListBuffsAnew. A press on a lasting row reads the text that
 * ShowLasting stored for it.
 */
#include "ui/older/skills/BuffListUIContainer.h"

#include "engine/ClassInfo.h"
#include "engine/TextTools.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/records/BuffRecords.h"
#include "game/texts/CountTexts.h"
#include "game/texts/PkGrades.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/books/TextData_ItemDogam.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/growth/SinSuTables.h"
#include "ui/buffs/AdditionalEffects.h"
#include "ui/buffs/BuffDetailUIContainer.h"
#include "ui/buffs/ListItem_Buff.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UICon.h"
#include "ui/older/OpenedOlder.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/skills/OlderSkills.h"
#include "world/FieldNews.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

// ReSet is among the actions because ListBuffsAnew calls it by this name; the two must stay the
// same.
COMPONENT(BuffListUIContainer, Component,
          FIELDS(Image_Tab, ListItem_Buff_, RectTransform, ListItem_Buff_Dogam, ListItem_Buff_MunpaBuff,
                 ListItem_Buff_EightStone, ListItem_Buff_Tendency, ListItem_Buff_SinSuSuJib, ListItem_Buff_WorldCastle,
                 ListItem_Buff_Relic, Text_Lasting, BuffDetailUIContainer_),
          ACTIONS(Open, BuffTab, ClickLasting, Close, ReSet))

static void ListBuffsAnew(int = 0) {
    // The unused int lets the field news call this function directly. The list is looked up at
    // each call, because the listeners belong to the program and not to one list.
    const auto list = OpenedOlder(&PlayUIManager::BuffListUIContainer_);
    if (list) list->After("ReSet", 0); // in the next frame, since a buff that ends still counts now
}
// The arrays exist only so that the listeners are added while the program starts; their values
// aren't read.
static const int buffsComeAndGo[] = {
    FieldNews::OwnBuffCame.Add(ListBuffsAnew),  FieldNews::OwnBuffGoes.Add(ListBuffsAnew),
    FieldNews::OwnStateCame.Add(ListBuffsAnew), FieldNews::OwnStateGoes.Add(ListBuffsAnew),
    FieldNews::OwnItemWorks.Add(ListBuffsAnew), FieldNews::OwnItemEnds.Add(ListBuffsAnew)};
// The lambdas are needed because a default argument is not part of a function's type:
// ListBuffsAnew itself can't stand in for a function without parameters.
static const bool lastingEffectsChange[] = {News::Hears(Refresh::Effects, [] { ListBuffsAnew(); }),
                                            News::Hears(Refresh::Stats, [] { ListBuffsAnew(); })};

void BuffListUIContainer::Open() {
    BuffTab(Passing);
}
void BuffListUIContainer::Close() {
    UICon::GoOutOfView(Object());
}

void BuffListUIContainer::BuffTab(int tab) {
    // The open text belongs to a row of the tab that is being left.
    ShowPart(BuffDetailUIContainer_, false);
    curTab = tab;
    ReSet();
}
void BuffListUIContainer::ReSet() {
    PaintTabs(Image_Tab, curTab);
    // Rows are hidden, not destroyed, so that ShowRow can use them again for the same key.
    for (Rows* rows : {&dicListItem_Buff, &stateRows, &dicListItem_BuJeog, &dicListItem_Passive})
        for (const auto& [key, row] : *rows) ShowPart(row, false);
    for (const LastingEffect& effect : lasting) ShowPart(effect.Row, false);
    const Ref<PC> own = OwnCharacter();
    // Without an own character the tab for passing buffs simply stays empty.
    if (curTab == Passing && own) {
        for (int buff : own->dicApplyBuff.Keys()) SetBuffListItem(buff);
        for (const auto& [index, state] : own->dicApplySpecialSkill)
            if (state->bHasBuff()) ShowRow(stateRows, index)->SetListItem(state);
        for (int talisman : own->dicApplyBuJeog.Keys())
            ShowRow(dicListItem_BuJeog, talisman)->SetListItem(std::make_shared<ItemEffect>(talisman));
    }
    if (curTab == Permanent) ShowLasting();
}

void BuffListUIContainer::ShowLasting() {
    using enum enum_AddEffectType;
    GameMain& game = Game();
    // When a row is there, this list says itself: the newer window hides the clan's buffs if they are switched off, for
    // example, and this one has them all the same.
    const bool hasBook = !TextDataHolder::GetTextData_ItemDogam().dic_DogamAbilitys.Empty();
    const bool hasGuardians = TextDataHolder::GetTextData_SinsuCollect().CheckHasAnyCollectEffect();
    // Text and row are stored even if the row is hidden, so that ClickLasting finds them by the
    // same number. The short text is set only where the layout has a label for it.
    const auto show = [this](Lasting source, const Ref<SceneObject>& row, bool isThere, const std::string& gives) {
        lasting[source] = {row, gives};
        ShowPart(row, isThere);
        if (Text_Lasting.Has(source)) Text_Lasting[source]->SetText(ListItem_Buff::InOneLine(gives));
    };
    show(ItemBook, ListItem_Buff_Dogam, hasBook, AdditionalEffects::Describe(ItemDogamBuff));
    show(Clan, ListItem_Buff_MunpaBuff, !game.dicMunpaBuff.Empty(), AdditionalEffects::Describe(MunpaBuff));
    show(Stones, ListItem_Buff_EightStone, game.EightStoneBuffCheck(), AdditionalEffects::DescribeEightStones());
    // The standing has a row at all times, since even an ordinary one has something to tell.
    show(Standing, ListItem_Buff_Tendency, true, PkGrades::InColour(game.Tendency()));
    show(Guardians, ListItem_Buff_SinSuSuJib, hasGuardians, AdditionalEffects::Describe(SinsuCollectionBuff));
    show(WorldCastle, ListItem_Buff_WorldCastle, game.iworldCastleBuff >= 1, LevelText(game.iworldCastleBuff));
    show(Relics, ListItem_Buff_Relic, game.RelicBuffCheck(), AdditionalEffects::Describe(RelicBuff));
    SetPassiveSkillListItem();
}

static std::string DescribeStanding(int grade) {
    const std::string effect = PkGrades::Effect(grade);
    return PkGrades::InColour(grade) + "\n" + (effect.empty() ? Words("UI.STANDING.ORDINARY") : effect) + "\n\n" +
           Words("UI.STANDING.CHANGES");
}
void BuffListUIContainer::ClickLasting(int row) {
    // A negative row becomes a huge number in the cast, so at() throws for it just as for one that
    // is too large.
    const LastingEffect& effect = lasting.at(static_cast<size_t>(row));
    const Ref<Text> name = effect.Row->GetComponentInChildren<Text>(); // its name comes first
    // The standing gets a longer text than its row stores, with its effect and how it changes. The
    // other rows show what ShowLasting kept.
    BuffDetailUIContainer_->DetailOpen(name->GetText(),
                                       row == Standing ? DescribeStanding(Game().Tendency()) : Trim(effect.Gives));
}

// --- Rows

Ref<ListItem_Buff> BuffListUIContainer::ShowRow(Rows& rows, int key) {
    // Each key gets one copy of the template, under the parent that holds the rows. The scale is
    // set outright so that it doesn't depend on what the copy brings along.
    if (!rows.Contains(key)) {
        const Ref<SceneObject> made = SceneObject::Copy(&ListItem_Buff_->Object(), RectTransform);
        made->SetLocalScale(Vector3::One);
        rows.Add(key, made->GetComponent<ListItem_Buff>());
    }
    rows[key]->Object().SetActive(true);
    return rows[key];
}
void BuffListUIContainer::SetBuffListItem(int sid) {
    const Ref<PC> own = OwnCharacter();
    // Shows no row if the buff is no longer on the character, since ShowRow would otherwise leave
    // an empty one.
    if (const auto buff = own ? own->dicApplyBuff.Get(sid) : nullptr) ShowRow(dicListItem_Buff, sid)->SetListItem(buff);
}
void BuffListUIContainer::SetPassiveSkillListItem() {
    // Takes only passive skills that have a row, have an effect to give and whose iSkill_Job isn't
    // 0. The test for the row comes first because the later ones read from it.
    for (const auto& [skill, held] : Game().holdSkill)
        if (const auto* row = OlderSkills::Find(skill); row && AdditionalEffects::ComesFrom(*held) &&
                                                        row->iSkill_Type == OlderSkills::Passive &&
                                                        row->iSkill_Job != 0)
            ShowRow(dicListItem_Passive, skill)->SetSkillListItem(skill, row->Skill_Name);
}
