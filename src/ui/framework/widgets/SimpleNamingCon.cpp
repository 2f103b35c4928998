#include "ui/framework/widgets/SimpleNamingCon.h"

#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "ui/framework/UIManager.h"

COMPONENT(SimpleNamingCon, Component, FIELDS(SimpleExplain, Text_SimpleExplain), ACTIONS(SimpleExplainOff))

void SimpleNamingCon::ShowName(const Ref<SceneObject>& icon, const Ref<SceneObject>& picture, const std::string& name,
                               const std::string& background, Vector2 place) {
    Start(Show(icon, picture, name, background, place));
}

void SimpleNamingCon::SimpleExplainOff() {
    SimpleExplain->SetActive(false);
}

Routine SimpleNamingCon::Show(Ref<SceneObject> icon, Ref<SceneObject> picture, std::string name, std::string background,
                              Vector2 place) {
    co_await NextFrame(); // the release of this tap hides it first
    if (!icon || !picture || !picture->ActiveSelf()) {
        SimpleExplainOff();
        co_return;
    }
    SimpleExplain->SetActive(true);
    Text_SimpleExplain->SetColor(Color::White);
    Text_SimpleExplain->SetText(name);
    if (auto back = SimpleExplain->GetComponent<Image>())
        back->SetSprite(UIManager::instance->GetSprite(background, AtlasType::BundleUIAtlas));
    SimpleExplain->SetParent(icon, Keep::Local);
    SimpleExplain->Rectangle()->SetAnchoredPosition(place);
    SimpleExplain->SetParent(&Object(), Keep::World);
}
