/*
 * Works out in each step whether the tile's window can be opened, and repaints the tile only when
 * the answer differs from the one kept in `shown`. HidesDot reads that same kept answer from
 * outside, which is why the badges are told to look again after a change.
 */
#include "ui/hud/ClosedTile.h"

#include "engine/ClassInfo.h"
#include "engine/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/texts/CountTexts.h"
#include "protocol/EnumNames.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_LevelLimitInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/WindowRules.h"
#include "ui/hud/BadgeManager_New.h"
#include "ui/hud/BaseScreenUI.h"

COMPONENT(ClosedTile, Component, FIELDS(Window, Padlock, Text_Level), ACTIONS())

std::optional<std::string> ClosedTile::Lock() const {
    if (!IsClosedNow(Window) && !BaseScreenUI::StaysBehind(Window)) return std::nullopt;
    const TextData_LevelLimitInfo& limits = TextDataHolder::GetTextData_LevelLimitInfo();
    const int window = ToInt(Window);
    // An empty string still means closed, only not for want of a level, so callers have to test
    // has_value() and not the text.
    return limits.UILevelLimitCheck(window) ? OpensAtText(*limits.Dic_Resources.Find(window)) : std::string();
}

// Looks only at the direct children of the dot's parent, so the dot and the ClosedTile have to be
// siblings.
bool ClosedTile::HidesDot(const SceneObject& dot) {
    const SceneObject& tile = *dot.Parent();
    for (int i = 0; i < tile.ChildCount(); ++i)
        if (const Ref<ClosedTile> mark = tile.Child(i)->GetComponent<ClosedTile>()) return mark->shown.has_value();
    return false;
}

void ClosedTile::Step() {
    std::optional<std::string> now = Lock();
    if (now == shown) return;
    // Has to be set before LookAtAll, since HidesDot answers from it.
    shown = std::move(now);
    const bool closed = shown.has_value();
    ShowPart(Padlock, closed);
    WriteText(Text_Level, shown.value_or(""));
    const UIManager& windows = *UIManager::instance;
    const Color closedColor = BaseScreenUI::StaysBehind(Window) ? BaseScreenUI::GreyEntrance : windows.UnActiveColor;
    Object().Parent()->FindBelow("Icon")->GetComponent<Image>()->SetColor(closed ? closedColor : windows.ActiveColor);
    if (const auto badges = Badges()) badges->LookAtAll(); // they ask HidesDot
}
