// The figure that is drawn for a model without art of its own: which one it is, and what it wears.
#include "world/Model.h"

#include "art/field/Figure.h"
#include "engine/world/Animator.h"
#include "game/TextManage.h"
#include "map/FlagMarkShaderTest.h"
#include "protocol/enums/World.h"
#include "world/AnimationEventListener.h"
#include "world/HorseModel.h"

namespace {
// Pools and content packs know models by their names alone, so the name has to lead back to the class and the sex that
// have it. None for the model of a transformation.
std::optional<FigureLook> LookOfPlayer(const std::string& name) {
    for (int job = ToInt(JOB_TYPE::SWORDMAN); job < ToInt(JOB_TYPE::COUNT); ++job)
        for (const GENDER_TYPE gender : {GENDER_TYPE::MALE, GENDER_TYPE::FEMALE})
            if (TextManage::GetModelName(JOB_TYPE{job}, gender) == name)
                return FigureLook::OfPlayer(job, gender == GENDER_TYPE::FEMALE);
    return std::nullopt;
}
// Names of flags end with their size.
float SizeOfBanner(const std::string& flag) {
    if (flag.ends_with('L')) return 1;
    return flag.ends_with('M') ? 0.82f : 0.64f;
}
Ref<Animator> AnimatorOf(SceneObject& model) {
    Ref<Animator> animator = model.GetComponentInChildren<Animator>(true);
    if (!animator) {
        animator = SceneObject::Create("Animator", &model)->AddComponent<Animator>();
        animator->Object().AddComponent<AnimationEventListener>();
    }
    if (animator->Controller.empty()) animator->SetController("Character");
    return animator;
}
} // namespace

void Model::SetFigure(MODEL_TYPE Type, const std::string& ModelName) {
    if (!_Renderers.Empty()) return;
    if (!_Animator && Type != MODEL_TYPE::ITEM) _Animator = AnimatorOf(Object());
    isClothed = false;
    if (!figure) figure = GetComponent<Figure>();
    if (!figure) figure = Object().AddComponent<Figure>();
    switch (Type) {
    case MODEL_TYPE::HORSE:
        figure->Show(Figure::Kind::Mount, ModelName);
        figure->Neck = _HorseModel ? _HorseModel->_NeckTr : nullptr;
        Initialize();
        break;
    case MODEL_TYPE::FLAG:
        figure->Show(Figure::Kind::Flag, ModelName);
        figure->Banner = {.Size = SizeOfBanner(ModelName)};
        if (!GetComponent<FlagMarkShaderTest>()) Object().AddComponent<FlagMarkShaderTest>();
        break;
    case MODEL_TYPE::ITEM: // items on the ground are drawn as a bundle if their kind isn't known
        figure->Show(Figure::Kind::Item, ModelName == "Item" ? "Item_Bundle" : ModelName);
        break;
    case MODEL_TYPE::PC:
        figure->Show(Figure::Kind::Person, ModelName);
        if (std::optional<FigureLook> look = LookOfPlayer(ModelName)) {
            figure->Look = *look;
            isClothed = true;
        }
        break;
    case MODEL_TYPE::PET: figure->Show(Figure::Kind::Monster, ModelName); break;
    default: figure->Show(FigureLook::IsMonster(ModelName) ? Figure::Kind::Monster : Figure::Kind::Person, ModelName);
    }
    // Bodies are pooled, and a monster may get that of a guardian.
    isHidden = false;
    figure->Size = Type == MODEL_TYPE::PET ? 0.6f : 1;
    figure->State = FigureState::Usual;
    figure->Mount = figure->Flag = nullptr;
    figure->Light = Color::White;
    flash = Color::White;
    mark = Color::Clear;
    opacity = 1;
    dissolved = 0;
    ShowOnFigure();
}

void Model::Dress(const Wear& wear, const std::string& hero) {
    if (!figure) return;
    FigureLook& look = figure->Look;
    // None in tools, and for characters whose table names their figures in another way.
    std::optional<FigureLook> person;
    if (hero.starts_with("Hero_")) person = FigureLook::OfPerson(hero);
    if (!isClothed) { // a transformed character keeps the weapon and the way to fight of its class
        look.Worn[WornPlace::Weapon] = wear[WornPlace::Weapon];
        if (person) look.Job = person->Job;
    } else if (person) {
        person->PutOn(wear);
        look.Worn = person->Worn;
        look.Robe = person->Robe;
        look.Trim = person->Trim;
    } else {
        look.Worn = wear;
    }
}
void Model::Hide(bool newIsHidden) {
    isHidden = newIsHidden;
    ShowOnFigure();
}

void Model::SetLight(const Color& color) {
    if (figure) figure->Light = color;
}

void Model::ShowOnFigure() {
    if (!figure) return;
    figure->Tint = flash.WithAlpha(isHidden ? 0 : flash.A * Clamp01(opacity) * (1 - Clamp01(dissolved)));
    figure->Mark = mark;
}
