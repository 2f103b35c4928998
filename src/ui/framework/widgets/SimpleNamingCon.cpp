/*
 * Writes the name of a tapped icon into one shared tag and places it beside the icon. The item
 * calls look up the row, build the name and pass through ShowItem, which drops names that can be
 * read nearby already; ShowName takes a finished text. Both end in the routine Show, which waits a
 * frame, fills the tag, fits its width and only then lets StandBeside choose a place by the tag's
 * size. SimpleExplainOff hides the tag and also cancels a name still waiting in NameSoon.
 */
#include "ui/framework/widgets/SimpleNamingCon.h"

#include "engine/ui/FreeRoom.h"
#include "engine/ui/Image.h"
#include "engine/ui/Input.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/items/ItemIcon_New.h"

COMPONENT(SimpleNamingCon, Component, FIELDS(SimpleExplain, Text_SimpleExplain), ACTIONS(SimpleExplainOff))

void SimpleNamingCon::ShowName(const Ref<SceneObject>& icon, const Ref<SceneObject>& picture, const std::string& name,
                               const std::string& background) {
    Start(Show(icon, picture, name, background));
}

void SimpleNamingCon::ClickItemIcon(uint64_t uItemUnique, const Ref<SceneObject>& IconObj) {
    const std::shared_ptr<ItemLiveData_New> item = Game().inventoryItems_New.Get(uItemUnique);
    const _TextData_ItemInfo_New* row = item ? TextDataHolder::GetTextData_ItemInfo().Find(item->index) : nullptr;
    // An item that is gone, or has no row in the table, also hides the name shown before.
    if (!row) return SimpleExplainOff();
    const std::string name = row->GetName(item->boundType, item->reinforcement);
    // Equipment is named with its reinforcement; other items get their count added.
    ShowItem(*row, row->IsEquipment() ? name : PiecesText(name, item->qtx), IconObj);
}
void SimpleNamingCon::ClickItemIcon(const _TextData_ItemInfo_New* itemData, bool broundType,
                                    const Ref<SceneObject>& IconObj) {
    if (!itemData) return SimpleExplainOff();
    ShowItem(*itemData, itemData->GetName(broundType), IconObj);
}
// Whether the name of this icon is written beside it already, as in rows and details with a single icon.
static bool IsNamedAround(const SceneObject& icon, const std::string& name) {
    constexpr int Levels = 3;
    Ref<SceneObject> around = icon.Parent();
    for (int i = 0; i < Levels && around; ++i) {
        // With a second icon in the group, a label found there could belong to that one, so the
        // search ends.
        if (around->GetComponentsInChildren<ItemIcon_New>().Count() > 1) return false;
        // A part of the label is enough, so a name followed by a count is found too. Disabled
        // labels don't count, since nobody can read them.
        for (const Ref<Text>& label : around->GetComponentsInChildren<Text>())
            if (label->IsEnabled() && label->PlainText().find(name) != std::string::npos) return true;
        around = around->Parent();
    }
    return false;
}
void SimpleNamingCon::ShowItem(const _TextData_ItemInfo_New& row, const std::string& name,
                               const Ref<SceneObject>& icon) {
    // Compares the bare name from the table, because `name` may carry a step or count that the
    // label beside the icon lacks.
    if (IsNamedAround(*icon, row.strItem_Name)) return SimpleExplainOff();
    Start(Show(icon, icon, TextData_ItemInfo::GetItemHexColorCodes(row.iItem_ItemRank) + name + "</color>",
               TextData_ItemInfo::GetClassBgName(row.iItem_ItemRank)));
}

void SimpleNamingCon::NameSoon(std::function<void()> name) {
    constexpr float Rests = 0.5f;
    // A new call starts the rest over, so only the name asked for last appears.
    CancelDelayed("Name");
    After("Name", Rests, std::move(name));
}

void SimpleNamingCon::SimpleExplainOff() {
    CancelDelayed("Name");
    SimpleExplain->SetActive(false);
}

Routine SimpleNamingCon::Show(Ref<SceneObject> icon, Ref<SceneObject> picture, std::string name,
                              std::string background) {
    co_await NextFrame(); // the release of this tap would hide the name again
    // During that frame the icon may have been destroyed or its picture hidden, for example by a
    // list that was filled anew.
    if (!icon || !picture || !picture->ActiveSelf()) {
        SimpleExplainOff();
        co_return;
    }
    // Shown and sized before StandBeside, which measures the tag's box on the screen.
    SimpleExplain->SetActive(true);
    Text_SimpleExplain->SetColor(Color::White);
    Text_SimpleExplain->SetText(name);
    constexpr float Rim = 34, Narrowest = 60, Widest = 360;
    // A text 100 wide gives a tag of 134. One of 10 is raised to 60, and one of 400 is held at
    // 360.
    SimpleExplain->Rectangle()->SetWidth(std::clamp(Text_SimpleExplain->PreferredWidth() + Rim, Narrowest, Widest));
    if (auto back = SimpleExplain->GetComponent<Image>())
        back->SetSprite(UIManager::instance->GetSprite(background, AtlasType::BundleUIAtlas));
    StandBeside(*SimpleExplain, *icon);
}

void SimpleNamingCon::StandBeside(SceneObject& tag, const SceneObject& named) {
    const Vector2 screen = Input::ScreenSize();
    const Rect thing = named.Rectangle()->ScreenBox(), now = tag.Rectangle()->ScreenBox();
    const float gap = now.Height * 0.1f, top = thing.Y + thing.Height;
    // Places above and below the icon: centred, or in line with its left or right side.
    const float left = thing.X, right = thing.X + thing.Width - now.Width;
    // The mean of both alignments centres the tag: for an icon at 100, 80 wide, and a tag 120
    // wide, left is 100, right is 60 and middle is 80, so both have their centre at 140. The inner
    // max keeps the limits of the clamp in order when the tag is wider than the screen.
    const float middle = std::clamp((left + right) / 2, 0.f, std::max(screen.X - now.Width, 0.f));
    // Y grows upwards here, so the place above starts at the top of the icon.
    const float above = top + gap, below = thing.Y - gap - now.Height;
    // Places at its left and right, at half its height.
    const float before = thing.X - gap - now.Width, behind = thing.X + thing.Width + gap;
    const float level = thing.Y + (thing.Height - now.Height) / 2;
    // In order of preference, since the first free place is taken: above, then below, then at the
    // sides.
    const Vector2 places[] = {{middle, above}, {right, above}, {left, above},   {middle, below},
                              {right, below},  {left, below},  {behind, level}, {before, level}};

    FreeRoom room(&tag);
    room.LeaveOutGroundsOf(thing);
    const auto isFree = [&](Vector2 at) {
        // Only the centred places were clamped to the screen, and only sideways, so each place is
        // tested in full.
        const bool isInside = at.X >= 0 && at.Y >= 0 && at.X + now.Width <= screen.X && at.Y + now.Height <= screen.Y;
        return isInside && !room.Under({at.X, at.Y, now.Width, now.Height});
    };
    const auto* free = std::ranges::find_if(places, isFree);
    // If none of these places is free, the tag covers the upper edge of the icon.
    const Vector2 onEdge{middle, std::min(top - now.Height * 0.5f, screen.Y - now.Height)};
    const Vector2 place = free != std::end(places) ? *free : onEdge;
    const Vector3 at = tag.Position();
    // Moves the tag by the distance between the present and the wanted corner of its box, so that
    // it doesn't matter where the pivot lies.
    tag.SetPosition({at.X + place.X - now.X, at.Y + place.Y - now.Y, at.Z});
}
