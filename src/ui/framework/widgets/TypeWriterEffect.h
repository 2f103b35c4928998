// Lets the text of a label appear letter by letter. Talks and lessons write with it; a layout gives it to any label:
// with=TypeWriterEffect strFullText="…".
#pragma once

#include "engine/Component.h"

class Text;

class TypeWriterEffect : public Component {
public:
    // Turns marks of the text into colours; what is shown of it is always a text that could stand there by itself.
    using Markup = std::string (*)(const std::string&);
    void Write(const std::string& text, Markup markup = nullptr);
    bool Complete(); // shows the rest at once; false when all of it is there
    void Break();    // the label is somebody else's again
    bool IsWriting() const { return writing.IsRunning(); }

    static Ref<TypeWriterEffect> On(const Ref<Text>& label); // its own, which it gets when it has none

    float fDelay = 0.1f;     // seconds between two letters
    std::string strFullText; // written when it is first shown

    TypeWriterEffect() : Component(Steps::None) {}

protected:
    void Enabled() override;
    void Disabled() override { Complete(); }

private:
    Routine ShowText();
    std::string Shown(int letters) const;

    std::string whole;
    Markup marked = nullptr;
    RunningRoutine writing;
};
