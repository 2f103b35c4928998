/*
 * Replaces the sprite of its own Image once, on creation, by the name that Localization::PictureOf
 * returns.
 */
#include "ui/login/TitleLetter.h"

#include "engine/SceneObject.h"
#include "engine/ui/Image.h"
#include "game/Localization.h"

COMPONENT(TitleLetter, Component, FIELDS(), ACTIONS())

void TitleLetter::Created() {
    const Ref<Image> letter = GetComponent<Image>();
    letter->SetSpriteName(Localization::PictureOf(letter->SpriteName()));
}
