/*
 * Switches the card on, starts its animation and then sets the title.
 */
#include "ui/quests/EpisodeTitle.h"

#include "engine/SceneObject.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Text.h"
#include "engine/world/Skeleton.h"

COMPONENT(EpisodeTitle, Component, FIELDS(_Image_EpisodeTitle, _Text_EpisodeTitle), ACTIONS())

void EpisodeTitle::Show(const std::string& title) {
    Object().SetActive(true);
    if (_Image_EpisodeTitle) _Image_EpisodeTitle->SetAnimation(0, "animation", false);
    // The group's alpha goes back to full, so that a title is visible even if the group was
    // transparent before.
    if (Ref<CanvasGroup> group = _Text_EpisodeTitle->Object().GetComponentInParent<CanvasGroup>()) group->SetAlpha(1);
    _Text_EpisodeTitle->SetText(title);
}
