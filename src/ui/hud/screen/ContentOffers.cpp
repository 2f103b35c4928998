/*
 * Queues windows without duplicates and opens one per click, oldest first; the button stays while
 * others wait.
 */
#include "ui/hud/screen/ContentOffers.h"

#include "engine/ui/ShowPart.h"
#include "ui/framework/UIManager.h"

void ContentOffers::OfferContent(int uicon) {
    if (!_Queue_OpenContent.Contains(uicon)) _Queue_OpenContent.Add(uicon);
    ShowPart(_Button_LevelContent, true);
}

void ContentOffers::ClickOpenContent() {
    if (_Queue_OpenContent.Empty()) return;
    const enum_UICon window{_Queue_OpenContent.First()};
    // Removed before it opens, so it can be offered again.
    _Queue_OpenContent.RemoveAt(0);
    ShowPart(_Button_LevelContent, !_Queue_OpenContent.Empty());
    UIManager::instance->UIOpen(window);
}
