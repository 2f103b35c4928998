/*
 * Chooses the picture of a button, whether it is pale, and whether it takes touches. SetUsable
 * goes through SetLit, which dresses the image and then pales it; both forms with a reason store
 * that first and end in SetUsable. SetChosen changes the picture alone, and the page buttons are
 * switched by their own SetInteractable. Nothing is remembered here between calls.
 */
#include "ui/framework/ButtonLook.h"

#include "engine/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "game/texts/Words.h"
#include "ui/framework/UIManager.h"

// The object that contains the button's words. Usually that is the button itself. But a picture that fills a control is
// only its look, and the words lie beside it.
static const SceneObject& PlaceOfWords(const Image& button) {
    const RectTransform& box = button.Rectangle();
    const bool fills =
        box.AnchorMin() == Vector2{0, 0} && box.AnchorMax() == Vector2{1, 1} && box.SizeOverAnchors() == Vector2{};
    const Ref<SceneObject> parent = button.Object().Parent();
    // The parent must be a Control as well. Otherwise a picture that fills a plain panel would
    // change the words of the whole panel.
    return fills && parent && parent->GetComponent<Control>() ? *parent : button.Object();
}
void SetPale(const Ref<Image>& button, bool isPale) {
    if (!button) return;
    button->SetPale(isPale);
    const SceneObject& place = PlaceOfWords(*button);
    const Ref<Control> own = place.GetComponentInParent<Control>();
    // While the Control is off, its words are left alone, so isPale = false can't brighten them.
    // Without a Control they simply follow isPale.
    if (!own || own->Interactable()) Control::SetWordsPale(place, own, isPale); // they are pale while it is off
}
void SetGrey(const Ref<Image>& picture, bool isGrey) {
    if (picture) picture->SetColor(isGrey ? Color::Gray : Color::White);
}

// Buttons that code makes have no layout, and are golden.
static std::string LitPicture(const Image& button) {
    return button.LaidOutSprite.empty() ? ButtonPicture::Golden : button.LaidOutSprite;
}
static bool IsOlder(const std::string& picture) { // the older windows have pictures of their own
    return picture.starts_with("Button_");
}
static const char* DarkPicture(const std::string& lit) {
    return IsOlder(lit) ? ButtonPicture::OlderDark : ButtonPicture::Plain;
}
static void Dress(Image& button, const std::string& picture) {
    // Without a window manager or a sprite from the atlas, the image gets the picture by its name.
    const auto sprite =
        UIManager::instance ? UIManager::instance->GetSprite(picture, AtlasType::BundleUIAtlas) : nullptr;
    if (sprite)
        button.SetSprite(sprite);
    else
        button.SetSpriteName(picture);
}

void SetLit(const Ref<Image>& button, bool isLit, const char* lit) {
    if (!button) return;
    // Taken from the layout, not from the picture shown now, which may be the dark one.
    const std::string picture = lit ? lit : LitPicture(*button);
    Dress(*button, isLit ? picture : DarkPicture(picture));
    SetPale(button, !isLit); // since ordinary grey buttons have the same picture
}
void SetUsable(const Ref<Image>& button, bool isUsable, const char* lit) {
    if (!button) return;
    SetLit(button, isUsable, lit);
    button->TakesTouches = isUsable;
}
void SetUsable(const Ref<Button>& button, bool isUsable) {
    if (button) SetUsable(button->GetComponent<Image>(), isUsable);
}
void SetChosen(const Ref<Image>& button, bool isChosen) {
    if (!button) return;
    const char* golden = IsOlder(button->LaidOutSprite) ? ButtonPicture::OlderGolden : ButtonPicture::Golden;
    // The dark picture is of the same family as the golden one: Button_00 becomes Button_04, and
    // UI_Btn2 becomes UI_Btn1.
    Dress(*button, isChosen ? golden : DarkPicture(golden));
}
void SetPicture(const Ref<Image>& button, const char* picture, bool isUsable) {
    if (!button) return;
    Dress(*button, picture);
    SetPale(button, !isUsable);
    button->TakesTouches = isUsable;
}
void ShowPageWays(const Ref<Button>& before, const Ref<Button>& next, int page, int last) {
    // On page 1 of 3 only `next` is on; on page 1 of 1 both are off.
    if (before) before->SetInteractable(page > 1);
    if (next) next->SetInteractable(page < last);
}
void SetWhyDead(const Ref<Image>& button, const std::string& why) {
    const Ref<Control> pressed = button ? button->GetComponent<Control>() : nullptr;
    if (pressed) pressed->SetWhyDead(why);
}
void SetUsableUnless(const Ref<Image>& button, const char* why) {
    if (why) SetWhyDead(button, Words(why));
    SetUsable(button, !why);
}
void SetUsableUnlessText(const Ref<Image>& button, const std::string& why) {
    if (!why.empty()) SetWhyDead(button, why);
    SetUsable(button, why.empty());
}
