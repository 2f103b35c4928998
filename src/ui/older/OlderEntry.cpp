#include "ui/older/OlderEntry.h"

#include "engine/ClassInfo.h"
#include "engine/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/EnumNames.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_LevelLimitInfo.h"
#include "ui/framework/ButtonLook.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(OlderEntry, Component, FIELDS(Story, Level, Window), ACTIONS())
COMPONENT(OlderLock, Component, FIELDS(Text_When), ACTIONS())

int OlderEntry::LeastLevel(LevelLimitUI older, enum_UICon newer) {
    const int* ofNewer = TextDataHolder::GetTextData_LevelLimitInfo().Dic_Resources.Find(ToInt(newer));
    return std::max(ToInt(older), ofNewer ? *ofNewer : 0);
}
bool OlderEntry::IsOpen() const {
    const Ref<PC> own = OwnCharacter();
    return own && HasCome(Story) && own->level >= LeastLevel();
}
void OlderEntry::Enabled() {
    const Ref<Image> button = GetComponent<Image>();
    if (!OwnCharacter() || !button) return;
    SetPale(button, !IsOpen());
    const Ref<OlderLock> lock = Object().GetComponentInChildren<OlderLock>(true);
    if (!lock) return;
    if (IsOpen())
        lock->Show("");
    else
        lock->Show(HasCome(Story) ? LevelText(LeastLevel()) : Words("UI.MAIN.ICON.QUEST"));
}

void OlderLock::Show(const std::string& when) {
    ShowPart(Ref<SceneObject>(&Object()), !when.empty());
    Text_When->SetText(when);
    Text_When->SetStateTint(Graphic::StateTint::None); // it stays bright on the pale button
}
