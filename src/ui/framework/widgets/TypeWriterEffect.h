// Shows the text of a label letter by letter. Talks and lessons use it. A layout can add it to any label:
// with=TypeWriterEffect strFullText="…".
#pragma once

#include "engine/Component.h"

class Text;

class TypeWriterEffect : public Component {
public:
    // Turns marks in the text into colour tags. It is called for each part that is shown, and no part ends within a
    // tag.
    using Markup = std::string (*)(const std::string&);
    void ShowTyping(const std::string& text, Markup markup = nullptr);
    bool Complete(); // shows the rest at once; false if nothing was missing
    void Break();    // stops writing, as something else uses the label now
    bool IsWriting() const { return writing.IsRunning(); }

    // The effect of this label, which is added if the label has none.
    static Ref<TypeWriterEffect> On(const Ref<Text>& label);

    float fDelay = 0.1f;     // seconds between two letters
    std::string strFullText; // written when the label is first shown

    TypeWriterEffect() : Component(Steps::None) {}

protected:
    void Enabled() override;
    void Disabled() override { Complete(); }

private:
    Routine ShowText();
    std::string Shown(int letters) const;
    void SetGrowing(bool on);

    std::string whole;
    Markup marked = nullptr;
    RunningRoutine writing;
};
