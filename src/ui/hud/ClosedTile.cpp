#include "ui/hud/ClosedTile.h"

#include "engine/ClassInfo.h"
#include "engine/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/texts/CountTexts.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_LevelLimitInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/WindowRules.h"
#include "ui/hud/BaseScreenUI.h"

COMPONENT(ClosedTile, Component, FIELDS(Window, Padlock, Text_Level), ACTIONS())

std::optional<std::string> ClosedTile::Lock() const {
    const enum_UICon kind = static_cast<enum_UICon>(Window);
    if (!IsClosedNow(kind) && !BaseScreenUI::StaysBehind(kind)) return std::nullopt;
    const TextData_LevelLimitInfo& limits = TextDataHolder::GetTextData_LevelLimitInfo();
    return limits.UILevelLimitCheck(Window) ? LevelText(*limits.Dic_Resources.Find(Window)) : std::string();
}

void ClosedTile::Step() {
    std::optional<std::string> now = Lock();
    if (now == shown) return;
    shown = std::move(now);
    const bool closed = shown.has_value();
    ShowPart(Padlock, closed);
    WriteText(Text_Level, shown.value_or(""));
    const SceneObject& tile = *Object().Parent();
    const List<Ref<Image>> pictures = tile.GetComponentsInChildren<Image>(true);
    const UIManager& windows = *UIManager::instance;
    pictures[1]->SetColor(closed ? windows.UnActiveColor : windows.ActiveColor); // the first picture is the tile itself
    // The red dots are hidden, since the player can't look at what is new there.
    for (int i = 0; i < tile.ChildCount(); ++i)
        if (tile.Child(i)->Name().starts_with("_obj_Badge"))
            tile.Child(i)->SetLocalScale(closed ? Vector3::Zero : Vector3::One);
}
