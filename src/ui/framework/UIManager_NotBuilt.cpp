// Operations of UIManager that are not written yet; a written one takes the place of its entry here.
#include "ui/framework/UIClickEffManager.h"
#include "ui/framework/UIManager.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void UIManager::WatchScreen() {}
[[gnu::weak]] void UIClickEffManager::UIEffect(const Ref<SceneObject>&) {
    NotBuilt("UIClickEffManager::UIEffect");
}
