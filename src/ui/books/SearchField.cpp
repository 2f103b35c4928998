#include "ui/books/SearchField.h"

#include "engine/Routine.h"
#include "engine/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/InputField.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/texts/Words.h"

void SearchField::Connect(Component& window, const Ref<InputField>& field, const char* hint, const Ref<Button>& clear,
                          std::function<void()> find, std::function<void()> cleared) {
    search = std::move(find);
    if (field) {
        WriteText(field->Placeholder, Words(hint));
        const auto changed = [this, &window](const std::string& typed) { Changed(window, typed); };
        field->OnChanged.Add(changed);
        field->OnEndEdit.Add(changed);
    }
    if (clear)
        clear->OnClick.Add([this, &window, field, cleared = std::move(cleared)] {
            if (field) field->SetText("");
            text.clear();
            window.Stop(pause); // the list is filled below, so it needn't be searched as well
            cleared();
        });
}
void SearchField::Changed(Component& window, const std::string& typed) {
    if (typed == text) return; // a touch of a row ends the editing, and the row should stay under the finger
    text = typed;
    window.Stop(pause);
    if (!window.Object().ActiveInHierarchy()) return; // a hidden window doesn't search
    window.Start(pause, Wait(search));
}
Routine SearchField::Wait(std::function<void()> search) {
    constexpr float Pause = 0.1f;
    co_await RealSeconds(Pause);
    search();
}
