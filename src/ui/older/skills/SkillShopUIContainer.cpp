/*
 * Lists a teacher's skills beside the player's own, shows what a chosen one demands and has it
 * learned. Open notes the teacher and goes through SetSkillList to FillLists, which fills both
 * lists for the tab. A click on a row climbs to the window, where ShopSelected sets
 * Selected_Index, which the training button, the question and the request read. News of level,
 * coins, items or skills fills the lists again and finds the choice by its index, since its row
 * may have moved. TrainingClick leads over a question and the payment to the request, whose end
 * clears the choice.
 */
#include "ui/older/skills/SkillShopUIContainer.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/Input.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/rules/HeldSkills.h"
#include "game/texts/CountTexts.h"
#include "game/texts/SkillText.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/SkillTerms.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/items/TextData_ItemSources.h"
#include "tables/quests/Sellers.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UICon.h"
#include "ui/framework/dialogs/Dialogs.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/framework/looks/TablePictures.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/OpenedOlder.h"
#include "ui/older/items/ItemIcon.h"
#include "ui/older/items/OlderItems.h"
#include "ui/older/skills/OlderSkills.h"
#include "ui/older/skills/SkillListItem.h"

COMPONENT(SkillShopListItem, Component, FIELDS(Image_Icon, Text_Name, Text_Level, Text_ItemHold, Image_Already),
          ACTIONS(ClickItem, ClickInfo))
COMPONENT(SkillShopNeedItemListItem, Component, FIELDS(Image_InActive, ItemIcon, Text_NeedCnt), ACTIONS(ClickItem))
COMPONENT(SkillShopDetailUIContainer, Component, FIELDS(Text_Name, Text_TopExplain), ACTIONS(Close))
COMPONENT(SkillShopUIContainer, Component,
          FIELDS(SkillShopDetailUIContainer, Image_Tab, SkillListItem, SkillShopListItem, SkillShopNeedItemListItem,
                 NeedContainer, RectTransform_NeedSkill, RectTransform_NeedItem, Image_NeedSkillInActive,
                 Image_ShopSelected, SimpleExplain_Need, SimpleExplain_My, TitleContainer, ScrollRect_MySkill,
                 ScrollRect, Image_NeedSkillIcon, Button_Training, Image_SpineNpc_hoonjang, Image_SpineNpc_gangyun,
                 Text_Title, Text_NoNeed, Text_NeedSkill, Text_NeedItem, Word_NeedCoin, Text_NeedCoin, Text_NeedStat,
                 Text_NeedSource, Text_SimpleExplain_Need, Text_SimpleExplain_My),
          ACTIONS(Close, SetSkillList, ClickNeedSkill, TrainingClick))

// --- Rows

static bool HasEnough(int item, int count) {
    // Looks at what can be spent: a single locked book fails here and passes LiesInBag.
    return Game().CountToSpend(item) >= count;
}
// True for a locked one, too, which can't be spent yet.
static bool LiesInBag(int item) {
    return Game().CheckInvenItem(item);
}

static bool HasItemsFor(const OlderSkills::Row& skill) {
    for (const auto& [item, count] : skill.dicSkill_NeedItem())
        if (!HasEnough(item, count)) return false;
    return true;
}
// Takes the first needed item for the book. A skill that needs none gives false, so OfferOf tests
// for that case first.
static bool IsBookInBag(const OlderSkills::Row& skill) {
    const List<int> needed = skill.dicSkill_NeedItem().Keys();
    return !needed.Empty() && LiesInBag(needed[0]);
}

// Rows are dealt to other skills at each filling, so every part is set both ways, on and off. An
// unknown skill changes nothing, not even SkillIndex.
void SkillShopListItem::SetListItem(int skill) {
    const auto* row = OlderSkills::Find(skill);
    if (!row) return;
    SkillIndex = skill;
    ShowSkillPicture(Image_Icon, skill);
    Text_Name->SetText(row->Skill_Name);
    const bool isLearned = OlderSkills::LevelOf(skill) != 0;
    ShowPart(Image_Already, isLearned);
    const bool isForLater = !isLearned && HeldSkills::LackFor(skill) == SkillLack::Level;
    ShowPart(Text_Level, isForLater);
    // in words, since "Lv." beside the own skills is the level of a skill
    Text_Level->SetText(
        GameMain::GetTranslationFile("UI.SKILL.FROM_LEVEL", "<LEVEL>", NeededLevelText(row->iSkill_NeedCharLv())));
    Image_Icon->SetColor(isForLater ? Color::White.WithAlpha(0.4f) : Color::White);
    Text_Name->SetColor(isForLater ? Color::White.WithAlpha(0.5f) : Color::White);
    ShowPart(Text_ItemHold, !isLearned && !isForLater && IsBookInBag(*row));
}
void SkillShopListItem::ClickItem() {
    if (const auto shop = Object().GetComponentInParent<SkillShopUIContainer>()) shop->ClickShopSkill(this);
}
// The skill is looked up before the panel is shown, since DetailOpen leaves the old texts standing
// for an unknown one.
void SkillShopListItem::ClickInfo() {
    const auto shop = Object().GetComponentInParent<SkillShopUIContainer>();
    if (!shop || !OlderSkills::Find(SkillIndex)) return;
    ShowPart(shop->SkillShopDetailUIContainer, true);
    shop->SkillShopDetailUIContainer->DetailOpen(SkillIndex);
}

// Judged by what can be spent: with 5 needed and 4 to spend, the row is covered.
void SkillShopNeedItemListItem::SetListItem(int item, int cnt) {
    KeyIndex = item;
    PriceLook::ShowPrice(Text_NeedCnt, PiecesInText(cnt), HasEnough(item, cnt));
    ShowPart(Image_InActive, !HasEnough(item, cnt));
    if (ItemIcon) ItemIcon->SetItemIcon(item, 0, true);
}
void SkillShopNeedItemListItem::ClickItem() {
    const auto* row = OlderItems::RowOf(KeyIndex);
    const auto shop = Object().GetComponentInParent<SkillShopUIContainer>();
    if (!row || !shop) return;
    const std::string seller = SellerOf(KeyIndex);
    shop->ShowNeedName(seller.empty()
                           ? row->GetName()
                           : fmt::format("{} ({})", row->GetName(), NamedText(Words("UI.SKILL.BOOK.SELLER"), seller)),
                       row);
}

// An unlearned skill has level 0 and is described as it would be at level 1; one learned to level
// 4 is described at 4.
void SkillShopDetailUIContainer::DetailOpen(int keyIndex) {
    const int level = std::max(OlderSkills::LevelOf(keyIndex), 1);
    const auto* skill = OlderSkills::Find(keyIndex, level);
    if (!skill) return Log::Info("ItemDetailOpen Error : 없는 스킬을 열었다?..");
    Text_Name->SetText(SkillText(skill->Skill_Name, level));
    Text_TopExplain->SetText(OlderSkills::WithMargin(Words("UI.BUFF.Detail.Expain") + skill->Skill_Explain + "\n" +
                                                     Words("SYSTEM.SKILL_TYPE_EXPALIN") + OlderSkills::KindsOf(*skill) +
                                                     "\n" + OlderSkills::ExplainToLearner(keyIndex, level)));
}
void SkillShopDetailUIContainer::Close() {
    Object().SetActive(false);
}

// --- The window

void SkillShopUIContainer::Open(int npcIndex) {
    constexpr int Gangyun = 60, Hoonjang = 38;
    // 0 keeps the teacher of the last visit; a number without a row in the table shows nothing.
    if (npcIndex != 0) NpcIndex = npcIndex;
    const auto* npc = TextDataHolder::GetTextData_NPCInfo().Find(NpcIndex);
    if (!npc) return;
    Object().SetActive(true);
    LendTopBar(TitleContainer);
    Text_Title->SetText(npc->strNPC_Role);
    ShowPart(Image_SpineNpc_gangyun, NpcIndex == Gangyun);
    ShowPart(Image_SpineNpc_hoonjang, NpcIndex == Hoonjang);
    SimpleExplainOff();
    SkillShopDetailUIContainer->Close(); // may still be open from the last visit
    // Needed although SetSkillList follows: that clears the choice only when the tab changes, and
    // here it gets the current one.
    NoneSelected();
    SetSkillList(CurTab);
}
void SkillShopUIContainer::Close() {
    Game().StropVoice();
    CallUIAllOff();
}
void SkillShopUIContainer::CallUIAllOff() {
    LendTopBar(nullptr);
    UICon::GoOutOfView(Object());
}

namespace {
// What the teacher says to a skill, whether or not the player can pay for it. His list has them in this order.
enum class Offer { CanBeTaught, LacksSomething, ComesLater, IsLearned };
// The level is tested before the book, so a skill above the player's level counts as ComesLater
// even if its book is missing too. Coins and the number of items don't matter here: with 2 books
// needed, 1 in the bag and no lack named by LackFor, the skill is CanBeTaught, though CanLearn
// still refuses it.
Offer OfferOf(const OlderSkills::Row& skill) {
    if (OlderSkills::LevelOf(skill.iSkill_Index) != 0) return Offer::IsLearned;
    const SkillLack lack = HeldSkills::LackFor(skill.iSkill_Index);
    if (lack == SkillLack::Level) return Offer::ComesLater;
    const bool hasBook = skill.dicSkill_NeedItem().Empty() || IsBookInBag(skill);
    return lack == SkillLack::Nothing && hasBook ? Offer::CanBeTaught : Offer::LacksSomething;
}

// Those of the skills that the teacher has or has taught. What comes later stands by its level.
List<int> OfferedOf(const List<int>& skills, int tab) {
    List<int> offered;
    for (int skill : skills) {
        // Here hasBook means that the skill needs an item at all, not that the player has it, as
        // in OfferOf.
        const bool hasBook = !OlderSkills::Find(skill)->dicSkill_NeedItem().Empty();
        if (OlderSkills::LevelOf(skill) != 0 || HasTeacher(tab == OlderSkills::PassiveOnes, hasBook))
            offered.Add(skill);
    }
    const auto placeOf = [](int index) {
        const auto& skill = *OlderSkills::Find(index);
        const Offer offer = OfferOf(skill);
        // Pairs compare by the offer first and then by the level, which is 0 except for what comes
        // later. So ComesLater with 30 stands before ComesLater with 45, and both stand after
        // LacksSomething.
        return std::pair(offer, offer == Offer::ComesLater ? skill.iSkill_NeedCharLv() : 0);
    };
    offered.Sort([&](int a, int b) { return placeOf(a) < placeOf(b); });
    return offered;
}
} // namespace
void SkillShopUIContainer::SetSkillList(int tab) {
    if (tab != CurTab) NoneSelected(); // the mark would lie on another skill of the new list
    CurTab = tab;
    PaintTabs(Image_Tab, tab);
    FillLists();
    // Scrolled here and not in FillLists, so that news, which comes through ShowOffers, doesn't
    // move the lists while the player looks.
    for (const auto& list : {ScrollRect_MySkill, ScrollRect})
        if (list) list->SetVerticalPosition(1);
}
// Both lists come from the same skills. The teacher's order changes with level, items and
// learning, so a row's place doesn't tell its skill for long.
void SkillShopUIContainer::FillLists() {
    const List<int> skills = OlderSkills::OfOwnClass(CurTab);
    for (int i = 0; i < SkillListItem.Count(); ++i) {
        SkillListItem[i]->Init();
        if (skills.Has(i)) SkillListItem[i]->SetListItem(skills[i]);
    }
    const List<int> offers = OfferedOf(skills, CurTab);
    for (int i = 0; i < SkillShopListItem.Count(); ++i) {
        ShowPart(SkillShopListItem[i], offers.Has(i));
        if (offers.Has(i)) SkillShopListItem[i]->SetListItem(offers[i]);
    }
}

// The player may rise, and get money and books, while he looks.
static void ShowOffersAnew() {
    if (const auto shop = OpenedOlder(&PlayUIManager::SkillShopUIContainer_)) shop->ShowOffers();
}
// Setting up these values is what signs ShowOffersAnew up for the news. A new level can end
// ComesLater, coins and items can light the training button, and a learned skill changes both
// lists.
static const bool offersFollow[] = {
    News::Hears(Refresh::Level, ShowOffersAnew), News::Hears(Refresh::Coins, ShowOffersAnew),
    News::Hears(Refresh::Items, ShowOffersAnew), News::Hears(Refresh::SkillList, ShowOffersAnew)};
// Calls ShopSelected directly because ClickShopSkill ignores the skill that is already chosen, and
// the needs and the button would stay as they were. Hidden rows are passed over, since they keep
// the SkillIndex of their last use and could match by mistake.
void SkillShopUIContainer::ShowOffers() {
    FillLists();
    for (const Ref<::SkillShopListItem>& row : SkillShopListItem)
        if (IsShown(row) && row->SkillIndex == Selected_Index) return ShopSelected(row);
    // Reached when nothing was chosen or when the chosen skill is no longer offered.
    NoneSelected();
}

// Takes back what ShopSelected puts up. The mark goes from its row to the window itself, so that
// it doesn't stay with a row that gets another skill.
void SkillShopUIContainer::NoneSelected() {
    Selected_Index = 0;
    SetLit(Button_Training, false);
    ShowPart(NeedContainer, false);
    MoveMark(Image_ShopSelected, nullptr, &Object());
}
void SkillShopUIContainer::ClickShopSkill(const Ref<::SkillShopListItem>& listItem) {
    if (listItem->SkillIndex != Selected_Index && OlderSkills::Find(listItem->SkillIndex)) ShopSelected(listItem);
}

// The strict test behind the button and TrainingClick: unlike OfferOf it wants every item in full
// number, free to spend, and the coins. With a price of 500, 500 coins pass and 499 don't. An
// index without a row gives false.
static bool CanLearn(int index) {
    const auto* skill = OlderSkills::Find(index);
    if (!skill || OlderSkills::LevelOf(index) != 0) return false;
    return HeldSkills::LackFor(index) == SkillLack::Nothing && HasItemsFor(*skill) &&
           Game().money >= skill->iSkill_NeedCoin();
}
bool SkillShopUIContainer::bAllCheck() const {
    return CanLearn(Selected_Index);
}
// Goes through the order of the teacher's list, so the result is the uppermost skill that CanLearn
// accepts. Those above it may be CanBeTaught and yet lack coins.
int SkillShopUIContainer::FirstToLearn(int tab) {
    const List<int> offers = OfferedOf(OlderSkills::OfOwnClass(tab), tab);
    const auto first = std::ranges::find_if(offers, CanLearn);
    return first == offers.end() ? 0 : *first;
}
// The names of shops and monsters that have the missing items.
static std::string SourcesOf(const List<int>& items) {
    const auto& known = TextDataHolder::GetTextData_ItemAcquireInfo().m_dicTextData_ItemAcquireInfo;
    List<std::string> names;
    for (int item : items) {
        const auto* sources = known.Get(item);
        // An item that lies in the bag isn't searched for, even if it is locked or too few, so the
        // result can be empty while HasItemsFor is false.
        if (!sources || LiesInBag(item)) continue;
        for (const auto& source : sources->list_Item_Acquire) names.Add(source.Name());
    }
    return ListText(names);
}
// Uses the table row unchecked: ClickShopSkill tests for it, and ShowOffers passes rows that were
// just filled. Selected_Index has to be set before the last step, where bAllCheck reads it.
void SkillShopUIContainer::ShopSelected(const Ref<::SkillShopListItem>& row) {
    const OlderSkills::Row& skill = *OlderSkills::Find(row->SkillIndex);
    SimpleExplainOff();
    Selected_Index = row->SkillIndex;
    ShowPart(NeedContainer, true);
    MoveMark(Image_ShopSelected, &row->Object(), &Object());
    ShowNeededSkill(skill);
    ShowNeededItems(skill);
    ShowNeededRest(skill);
    SetLit(Button_Training, bAllCheck());
}
void SkillShopUIContainer::ShowNeededSkill(const _TextData_SKillInfo& skill) {
    const auto* before = OlderSkills::Find(skill.iSkill_NeedHoldSIDX());
    ShowPart(RectTransform_NeedSkill, before != nullptr);
    if (!before) return;
    // Only level 0 is tested, so any level of the earlier skill is enough.
    const bool knowsIt = OlderSkills::LevelOf(skill.iSkill_NeedHoldSIDX()) != 0;
    ShowSkillPicture(Image_NeedSkillIcon, skill.iSkill_NeedHoldSIDX());
    ShowPart(Image_NeedSkillInActive, !knowsIt);
    TextColours::PaintNeed(Text_NeedSkill, knowsIt);
}
void SkillShopUIContainer::ShowNeededItems(const _TextData_SKillInfo& skill) {
    const Dictionary<int, int> counts = skill.dicSkill_NeedItem();
    const List<int> items = counts.Keys();
    for (int i = 0; i < SkillShopNeedItemListItem.Count(); ++i) {
        ShowPart(SkillShopNeedItemListItem[i], items.Has(i));
        if (items.Has(i)) SkillShopNeedItemListItem[i]->SetListItem(items[i], counts[items[i]]);
    }
    ShowPart(RectTransform_NeedItem, !items.Empty());
    const bool hasAll = HasItemsFor(skill);
    TextColours::PaintNeed(Text_NeedItem, hasAll);
    // If one of two items lies in the bag, only the sources of the other are named. If none are
    // found, the line is hidden.
    const std::string sources = hasAll ? "" : SourcesOf(items);
    ShowPart(Text_NeedSource, !sources.empty());
    Text_NeedSource->SetText(NamedText(Words("SYSTEM.SKILL_BOOK_DROPTABLE"), sources));
}
void SkillShopUIContainer::ShowNeededRest(const _TextData_SKillInfo& skill) {
    ShowPart(Text_NoNeed, !OlderSkills::Find(skill.iSkill_NeedHoldSIDX()) && skill.dicSkill_NeedItem().Empty());
    PriceLook::ShowPrice(Text_NeedCoin, skill.iSkill_NeedCoin(), enum_CostType::Coin);
    if (skill.iSkill_NeedCoin() == 0) Text_NeedCoin->SetText(Words("UI.SKILLSHOP.FREE"));
    // The word beside the price copies the colour that ShowPrice has set, so this has to come
    // after it.
    Word_NeedCoin->SetColor(Text_NeedCoin->GetColor());
    Text_NeedStat->SetText(NeededLevelLine(skill.iSkill_NeedCharLv()));
    TextColours::PaintNeed(Text_NeedStat, HeldSkills::LackFor(skill.iSkill_Index) != SkillLack::Level);
}

// --- Learning

void SkillShopUIContainer::TrainingClick() {
    // The order gives the most exact answer: bAllCheck is false for no choice and for a known
    // skill too, so in front it would hide both reasons behind the general one.
    const auto* skill = OlderSkills::Find(Selected_Index);
    if (!skill) return ToastWords("UI.NPC.TEACHER.CHOOSE");
    if (OlderSkills::LevelOf(Selected_Index) != 0) return ToastWords("UI.NPC.TEACHER.KNOWN");
    if (!bAllCheck()) return ToastWords("UI.NPC.TEACHER.NOT_MET");
    OlderQuestion(GameMain::GetTranslationFile("UI.NPC.TEACHER.ASK", "<SKILL_NAME>", skill->Skill_Name),
                  {this, &SkillShopUIContainer::ConfirmRecive});
}
void SkillShopUIContainer::ConfirmRecive(bool bConfirm) {
    Log::Info("ConfirmRecive : {}", bConfirm ? "True" : "False");
    if (!bConfirm) return;
    const auto learn = [this] {
        Requests::Ask(
            *this, [this] { Game().networkMain->SkillLearn(Selected_Index); },
            [this](RequestEnd) {
                // Runs at whatever end the request comes to. The choice is cleared separately
                // because SetSkillList keeps it for an unchanged tab; then both lists are filled
                // from the skills now held.
                NoneSelected();
                SetSkillList(CurTab);
            });
    };
    const auto* skill = OlderSkills::Find(Selected_Index);
    Dialogs::Pay(skill ? skill->iSkill_NeedCoin() : 0, enum_CostType::Coin, {this, learn});
}

// --- Names of icons

void SkillShopUIContainer::SimpleExplainOff() {
    ShowPart(SimpleExplain_Need, false);
    ShowPart(SimpleExplain_My, false);
}
// Waits a frame, since the press that asks for the name also ends in this one. The end of the next press hides the
// name.
Routine SkillShopUIContainer::ShowName(Ref<SceneObject> popup) {
    co_await NextFrame();
    ShowPart(popup, true);
    co_await Until([] {
        const List<Touch>& touches = Input::Presses();
        return std::any_of(touches.begin(), touches.end(),
                           [](const Touch& touch) { return touch.Phase == TouchPhase::Ended; });
    });
    ShowPart(popup, false);
}
void SkillShopUIContainer::ClickMySkillList(const Ref<::SkillListItem>& listItem) {
    const auto* skill = OlderSkills::Find(listItem->KeySkillIndex);
    if (!skill) return;
    Text_SimpleExplain_My->SetText(skill->Skill_Name);
    SimpleExplain_My->SetPosition(listItem->Object().Position());
    Start(ShowName(SimpleExplain_My));
}
void SkillShopUIContainer::ClickNeedSkill() {
    const auto* skill = OlderSkills::Find(Selected_Index);
    const auto* before = skill ? OlderSkills::Find(skill->iSkill_NeedHoldSIDX()) : nullptr;
    if (before) ShowNeedName(before->Skill_Name, nullptr);
}
// Needed skills and needed items share this text, so it is painted for skills too, with null, or
// the grade of the last item could remain.
void SkillShopUIContainer::ShowNeedName(const std::string& name, const _TextData_ItemInfo_New* item) {
    Text_SimpleExplain_Need->SetText(name);
    PaintInGrade(Text_SimpleExplain_Need, item);
    Start(ShowName(SimpleExplain_Need));
}
