#include "ui/framework/widgets/UILoadingControler.h"

#include "engine/ui/Text.h"
#include "net/Requests.h"
#include "protocol/enums/Interface.h"

COMPONENT(UILoadingControler, Component, FIELDS(Image_LoadingSpriteAnim, Text_Lock), ACTIONS(SpriteAnimOn))

static constexpr float UntilSign = 0.5f; // seconds; most answers come earlier

void UILoadingControler::UIStartLoading() {
    Object().SetActive(true);
    Image_LoadingSpriteAnim->SetActive(false);
    CancelDelayed("SpriteAnimOn");
    bLoading = true;
    After("SpriteAnimOn", UntilSign);
}
void UILoadingControler::UIEndLoading() {
    CancelDelayed("SpriteAnimOn");
    Image_LoadingSpriteAnim->SetActive(false);
    Object().SetActive(false);
    bLoading = false;
}
void UILoadingControler::SpriteAnimOn() {
    Text_Lock->Object().SetActive(false);
    // A search in the market also waits for the pause between two searches, so it shows the sign at once.
    if (Requests::IsLockedByServer() || Requests::IsLocked(UILock::ExchangeProcess))
        return Image_LoadingSpriteAnim->SetActive(true);
    After("SpriteAnimOn", UntilSign); // a window keeps the lock while it is at work, which it shows itself
}
