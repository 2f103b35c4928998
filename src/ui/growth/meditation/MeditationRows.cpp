/*
 * Fills the three kinds of rows in the meditation window. A tower row shows one piece of the
 * tower, bright or grey, with its step, and remembers both so that selection and clicks can use
 * them later. SetListItem therefore has to run before the other two methods have an effect.
 */
#include "ui/growth/meditation/MeditationRows.h"

#include "engine/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/growth/meditation/UICon_Meditation.h"

COMPONENT(ListItem_MeditationTower, ListItem,
          FIELDS(_Image_Tower, _SelectEffectCon, _ActiveEffectCon, _Lock_Obj, _SuccessEffectCon, _Text_LockStep,
                 _Text_Step),
          ACTIONS(ClickListItem))
COMPONENT(ListItem_MeditationLimit, ListItem, FIELDS(_Text_Limit, _Check_Obj), ACTIONS())
COMPONENT(ListItem_MeditationStat, ListItem, FIELDS(_Text_Title, _Text_Explain), ACTIONS())

void ListItem_MeditationTower::SetListItem(Piece iType, bool bActive, int iStep) {
    // Everything is cleared first, so that a row used before shows nothing of its old step, even
    // if the method returns early.
    for (const Ref<Image>& piece : _Image_Tower) piece->Object().SetActive(false);
    for (const Ref<SceneObject>& effect : _ActiveEffectCon) effect->SetActive(false);
    _iStep = 0;
    _iTowerType = None;
    _Text_LockStep->SetText("");
    _Text_Step->SetText("");
    _Lock_Obj->SetActive(false);
    // A step of 0 or less makes an empty line. A piece without a picture, such as None with its
    // -1, ends here as well.
    if (iStep <= 0 || !_Image_Tower.Has(iType)) return;
    _iStep = iStep;
    _iTowerType = iType;
    _Lock_Obj->SetActive(!bActive);
    // All pieces get the same shade, but only the one of this type is switched on at the end.
    for (const Ref<Image>& piece : _Image_Tower) SetGrey(piece, !bActive);
    if (bActive && _ActiveEffectCon.Has(iType)) _ActiveEffectCon[iType]->SetActive(true);
    (bActive ? _Text_Step : _Text_LockStep)
        ->SetText(GameMain::GetTranslationFile("UI.MEDITATION.TOWER_STEP", "<STEP>", MeditationStageText(iStep)));
    _Image_Tower[iType]->Object().SetActive(true);
}

void ListItem_MeditationTower::SelectListItemEffect(bool bActive) {
    // The piece is also the place of its effect: a chosen Between row lights place 1 only. An
    // empty line has -1, which matches no place.
    for (int i = 0; i < _SelectEffectCon.Count(); ++i) _SelectEffectCon[i]->SetActive(bActive && i == _iTowerType);
}

void ListItem_MeditationTower::ClickListItem() {
    UIManager& windows = *UIManager::instance;
    if (_iStep != 0 && windows.IsUIConActive(enum_UICon::UICon_Meditation)) // an empty line has no step to choose
        windows.Find<UICon_Meditation>(enum_UICon::UICon_Meditation)->ClickLisItem(this);
}

void ListItem_MeditationLimit::SetListItem(bool bCheck, const std::string& strText) {
    _Text_Limit->SetText(strText);
    _Check_Obj->SetActive(bCheck);
}

void ListItem_MeditationStat::SetListItem(const std::string& strTitle, const std::string& strExplain, bool bStep) {
    _Text_Title->SetText(strTitle);
    _Text_Explain->SetText(strExplain);
    // Title and explanation are painted alike, so the whole row shows whether the step is reached.
    for (const Ref<Text>& label : {_Text_Title, _Text_Explain})
        TextColours::PaintReached(label, bStep, TextColours::EffectsOf::Meditation);
}
