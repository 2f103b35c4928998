/*
 * Ties an icon to a row of the warp table and hands a press on it to the world map window. SetPos
 * stores the id and shows the icon, and NotUse takes both back; Init and OnPooled call NotUse too,
 * so a pooled icon carries no old place. Fading is separate from this and changes just the alpha
 * and whether the object is active.
 */
#include "ui/maps/worldmap/LocalMapShortcutIcon.h"

#include "engine/SceneObject.h"
#include "engine/template/Optional.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "tables/TextDataHolder.h"
#include "tables/world/TextData_WarpInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/TablePictures.h"
#include "ui/maps/worldmap/UICon_WorldMap.h"

COMPONENT(LocalMapShortcutIcon, Component, FIELDS(_Text_Name, _Image, WarpInfoID, _f_WaitTime, AnimTimes),
          ACTIONS(ClickShortcut, OpenAnim_Cor))
OPTIONAL(LocalMapShortcutIcon, WarpInfoID, _f_WaitTime, AnimTimes, OpenAnim_Cor)

void LocalMapShortcutIcon::SetPos(int iWarpID, Vector2 position) {
    const _TextData_WarpInfo* warp = TextDataHolder::GetTextData_WarpInfo().Find(iWarpID);
    if (!warp) return NotUse();
    WarpInfoID = iWarpID;
    Object().SetActive(true);
    Object().Rectangle()->SetAnchoredPosition(position);
    ShowWarpPlace(*warp, _Image, _Text_Name);
}
void LocalMapShortcutIcon::NotUse() {
    WarpInfoID = -1;
    Object().SetActive(false);
}
void LocalMapShortcutIcon::ClickShortcut() {
    // The window is looked up at each press, and without one the press does nothing.
    if (const auto map = UIManager::instance->Find<UICon_WorldMap>(enum_UICon::UICon_WorldMap))
        map->ClickShortcutIcon(WarpInfoID);
}

void LocalMapShortcutIcon::OpenAnim_Cor(bool IsOn) {
    // Two fades at once would both write the alpha, so the running one ends first.
    Stop(_IE_OpenAnim);
    if (IsOn) Object().SetActive(true);
    if (GetComponent<CanvasGroup>()) Start(_IE_OpenAnim, Fade(IsOn));
}
Routine LocalMapShortcutIcon::Fade(bool isOn) {
    const Ref<CanvasGroup> group = GetComponent<CanvasGroup>();
    // With 50 steps, step is 0.02 and each wait is 0.05 * 0.02 = 0.001 seconds. An AnimTimes of 0
    // or less gives ten steps instead of a division by zero. Fading out starts at the present
    // alpha, so a fade in that was cut short doesn't jump.
    const float step = AnimTimes > 0 ? 1 / static_cast<float>(AnimTimes) : 0.1f, start = isOn ? 0 : group->Alpha(),
                end = isOn ? 1 : 0;
    for (float part = 0; part < 1; part += step) {
        group->SetAlpha(std::lerp(start, end, part));
        co_await Seconds(_f_WaitTime * step);
    }
    // The loop ends before part counts as 1, so the exact end value is set here.
    group->SetAlpha(end);
    if (!isOn) Object().SetActive(false);
}
void LocalMapShortcutIcon::Disabled() {
    if (const Ref<CanvasGroup> group = GetComponent<CanvasGroup>()) group->SetAlpha(1); // whoever shows it next sees it
}

Ref<Component> LocalMapShortcutIcon::Instantiate() {
    return SceneObject::Copy(&Object())->GetComponent<LocalMapShortcutIcon>();
}
