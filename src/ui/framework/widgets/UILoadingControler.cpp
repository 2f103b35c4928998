#include "ui/framework/widgets/UILoadingControler.h"

#include "engine/ui/Text.h"
#include "net/Requests.h"
#include "protocol/enums/Interface.h"

COMPONENT(UILoadingControler, Component, FIELDS(Image_LoadingSpriteAnim, Text_Lock), ACTIONS(SpriteAnimOn))

void UILoadingControler::UIStartLoading() {
    Image_LoadingSpriteAnim->SetActive(false);
    CancelDelayed("SpriteAnimOn");
    bLoading = true;
    After("SpriteAnimOn", 0.5f);
}
void UILoadingControler::UIEndLoading() {
    CancelDelayed("SpriteAnimOn");
    Image_LoadingSpriteAnim->SetActive(false);
    bLoading = false;
}
void UILoadingControler::SpriteAnimOn() {
    Text_Lock->Object().SetActive(false);
    // The market's searches keep a distance, which they wait for unseen.
    if (Requests::IsLockedByServer() || Requests::IsLocked(UILock::ExchangeProcess))
        return Image_LoadingSpriteAnim->SetActive(true);
    After("SpriteAnimOn", 0.5f); // a window is at work and shows so itself
}
