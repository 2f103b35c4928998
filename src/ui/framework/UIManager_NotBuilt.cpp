// Operations of UIManager that are not written yet; a written one takes the place of its entry here.
#include "ui/framework/UIClickEffManager.h"
#include "ui/framework/UIManager.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void UIManager::UIOpen_CharSelect(uint32_t) {
    NotBuilt("UIManager::UIOpen_CharSelect");
}
[[gnu::weak]] void UIManager::DefineChange() {
    NotBuilt("UIManager::DefineChange");
}
[[gnu::weak]] void UIManager::SetSaveMode(bool) {
    NotBuilt("UIManager::SetSaveMode");
}
[[gnu::weak]] void UIManager::Select_ScrollingText(const Ref<Text>&, int) {
    NotBuilt("UIManager::Select_ScrollingText");
}
[[gnu::weak]] void UIManager::MemoryUIActive() {
    NotBuilt("UIManager::MemoryUIActive");
}
[[gnu::weak]] void UIManager::MemoryUIUpdate() {
    NotBuilt("UIManager::MemoryUIUpdate");
}
[[gnu::weak]] void UIManager::PlusPC() {
    NotBuilt("UIManager::PlusPC");
}
[[gnu::weak]] void UIManager::MinusPC() {
    NotBuilt("UIManager::MinusPC");
}
[[gnu::weak]] void UIManager::OnClickAnimChange() {
    NotBuilt("UIManager::OnClickAnimChange");
}
[[gnu::weak]] Ref<BadgeManager_New> UIManager::BadgeManager() {
    NotBuilt("UIManager::BadgeManager");
    return {};
}
[[gnu::weak]] void UIManager::WatchScreen() {}
[[gnu::weak]] void UIClickEffManager::UIEffect(const Ref<SceneObject>&) {
    NotBuilt("UIClickEffManager::UIEffect");
}
