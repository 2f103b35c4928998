// Fields to type into.
#include "engine/ui/InputField.h"
#include "InterfaceTest.h"
#include "engine/ui/Text.h"
#include "engine/ui/Toggle.h"

// These tests drive a field the way a player does: Input queues text and keys, App::RunFrame hands
// them to the focused field, and then the field's text, its label and its events are compared.
// Nothing typed shows before a frame has run, whereas SetText takes effect at once. A field needs
// the focus first, from a tap or from Focus. The fixture supplies a field with a label, and the
// tests change its kind, limit or number of lines before they type.
class InputFieldTest : public InterfaceTest {
protected:
    // The label is a child with the rectangle that Create gives it. Tests about several lines
    // stretch it over the field themselves.
    Ref<InputField> MakeField(float y = 0) {
        Ref<InputField> field = Make<InputField>("field", {0, y, 300, 50});
        field->Label = RectTransform::Create("text", &field->Object())->Object().AddComponent<Text>();
        return field;
    }
};

TEST_F(InputFieldTest, FieldsTakeWhatFits) {
    struct Case {
        InputField::Kind Kind;
        // A limit of 0 means none: "-1,2a3-4" leaves five characters with it.
        int Limit;
        const char* Typed;
        const char* Text;
        const char* Shown;
    };
    int at = 0;
    // The limit counts neither bytes nor visible signs. Four syllables fill a limit of 4, but the
    // emoji takes two units, so "a" and the emoji fill a limit of 3 and the "b" is dropped. Signs
    // that don't suit the kind are left out one by one, without refusing the rest: "1.2.5" loses
    // just its second point.
    for (const Case& c : {Case{InputField::Kind::Standard, 4, "가나다라마", "가나다라", "가나다라"},
                          Case{InputField::Kind::Standard, 3, "a\U0001F600b", "a\U0001F600", "a\U0001F600"},
                          Case{InputField::Kind::WholeNumber, 0, "-1,2a3-4", "-1234", "-1234"},
                          Case{InputField::Kind::DecimalNumber, 0, "1.2.5", "1.25", "1.25"},
                          Case{InputField::Kind::Name, 0, "홍 길동_7!", "홍길동7", "홍길동7"},
                          Case{InputField::Kind::Masked, 0, "비밀7", "비밀7", "***"},
                          Case{InputField::Kind::Standard, 0, "<color=red>x", "<color=red>x", "<color=red>x"}}) {
        SCOPED_TRACE(c.Typed);
        // Fields of earlier cases stay on the canvas. Steps of 60 with a height of 50 keep them
        // apart, so the tap below reaches the new one.
        auto field = MakeField(static_cast<float>(at++) * 60);
        field->ContentKind = c.Kind;
        field->Limit = c.Limit;
        std::vector<std::string> changes, ends;
        field->OnChanged.Add([&](const std::string& text) { changes.push_back(text); });
        field->OnEndEdit.Add([&](const std::string& text) { ends.push_back(text); });
        // Text that arrives while no field has the focus must be dropped, not kept for the field
        // that is tapped next.
        Input::Type("nobody listens");
        App::RunFrame(0.01);
        EXPECT_TRUE(Tap(&field->Object()));
        Input::Type(c.Typed);
        App::RunFrame(0.01);
        EXPECT_EQ(field->GetText(), c.Text);
        EXPECT_EQ(field->Label->GetText(), c.Shown);
        // The layout is asked as well, because a label could hold "<color=red>x" and still swallow
        // the tag as markup when it draws.
        EXPECT_EQ(field->Label->Layout().PlainText(), c.Shown);
        // One event for the whole string, with what was left after filtering, not one for each
        // letter.
        EXPECT_EQ(changes, std::vector<std::string>{c.Text});
        // Both keys fall into one frame and are handled in order: Backspace makes the second
        // change, and the end of the editing then reports the text already shortened.
        Input::Key(KeyCode::Backspace);
        Input::Key(KeyCode::Return);
        App::RunFrame(0.01);
        EXPECT_FALSE(field->IsFocused());
        EXPECT_EQ(changes.size(), 2u);
        EXPECT_EQ(ends, std::vector<std::string>{changes.back()});
    }
}

TEST_F(InputFieldTest, ASyllableMayCountTwiceAndPushesNothingOut) {
    auto field = MakeField();
    field->Limit = 5;
    field->WideCountTwice = true;
    field->SetText("abcd");
    field->Focus();
    // "abcd" counts 4 of 5. At the start the syllable would bring the count to 6 and leave the "d"
    // beyond the limit, so it is refused and the text stays.
    field->SetCaret(0);
    Input::Type("가");
    App::RunFrame(0.01);
    EXPECT_EQ(field->GetText(), "abcd");
    field->SetCaret(4);
    // At the end one unit is still free. The first syllable is taken there, and the second finds
    // no room.
    Input::Type("가나");
    App::RunFrame(0.01);
    EXPECT_EQ(field->GetText(), "abcd가");
}

TEST_F(InputFieldTest, TypingReplacesTheSelectionAndWaitsForComposition) {
    auto field = MakeField();
    field->SetText("one two three");
    field->Focus();
    // The end is exclusive: 4 to 7 covers the letters 4, 5 and 6, which are "two".
    field->Select(4, 7);
    // A syllable still being composed is kept apart from the text. The selection has to survive
    // it, since the finished syllable is what replaces "two".
    Input::Compose("하");
    App::RunFrame(0.01);
    EXPECT_EQ(field->GetText(), "one two three");
    EXPECT_EQ(field->ComposedText(), "하");
    Input::Type("한");
    App::RunFrame(0.01);
    EXPECT_EQ(field->GetText(), "one 한 three");
    EXPECT_EQ(field->ComposedText(), "");
}

TEST_F(InputFieldTest, TheSameLetterReplacesTheSelectionToo) {
    auto field = MakeField();
    field->SetText("1");
    field->Focus();
    field->SelectAll();
    // Typing "1" over a selected "1" leaves the same text, yet the selection must be gone
    // afterwards. If it stayed, the "0" would replace the "1" and the result would be "0".
    for (const char* letter : {"1", "0"}) {
        Input::Type(letter);
        App::RunFrame(0.01);
    }
    EXPECT_EQ(field->GetText(), "10");
}

TEST_F(InputFieldTest, AnEmptyFieldShowsItsHint) {
    auto field = MakeField();
    field->Placeholder = RectTransform::Create("hint", &field->Object())->Object().AddComponent<Text>();
    field->SetText("one two three");
    EXPECT_FALSE(field->Placeholder->IsEnabled());
    field->Focus();
    // Control and A selects the whole text, so that the Delete in the same frame empties the
    // field.
    Input::KeyDown({.Key = KeyCode::A, .Control = true});
    Input::KeyDown({.Key = KeyCode::Delete});
    App::RunFrame(0.01);
    EXPECT_EQ(field->GetText(), "");
    EXPECT_TRUE(field->Placeholder->IsEnabled());
}

TEST_F(InputFieldTest, ANegativeNumberMayReplaceAnother) {
    auto field = MakeField();
    field->Focus();
    field->ContentKind = InputField::Kind::WholeNumber;
    field->SetText("-5");
    field->SelectAll();
    // The minus has to be judged against the text without its selected part. Judged against "-5"
    // it would be a second minus, which this kind drops.
    Input::Type("-7");
    App::RunFrame(0.01);
    EXPECT_EQ(field->GetText(), "-7");
}

TEST_F(InputFieldTest, KeysMoveBetweenLines) {
    auto field = MakeField();
    field->Multiline = true;
    field->Label->Rectangle().Stretch();
    field->Focus();
    App::RunFrame(0.01);
    struct Case {
        KeyCode Key;
        const char* Text;
    };
    // The typed bar shows where the caret went. Up and Down keep the column, one letter in, while
    // Home and End stop at the ends of the second line and not of the whole text.
    for (const Case& c : {Case{KeyCode::UpArrow, "a|aa\naaa\naaaa"}, Case{KeyCode::DownArrow, "aaa\naaa\na|aaa"},
                          Case{KeyCode::Home, "aaa\n|aaa\naaaa"}, Case{KeyCode::End, "aaa\naaa|\naaaa"}}) {
        field->SetText("aaa\naaa\naaaa");
        field->SetCaret(5); // behind the first letter of the second line
        Input::Key(c.Key);
        // The key gets its own frame, so the bar is typed where the caret has come to.
        App::RunFrame(0.01);
        Input::Type("|");
        App::RunFrame(0.01);
        EXPECT_EQ(field->GetText(), c.Text);
    }
}

TEST_F(InputFieldTest, TheCaretStaysInAFieldOfSeveralLines) {
    auto field = MakeField();
    field->Multiline = true;
    field->Label->Rectangle().Stretch();
    field->Focus();
    App::RunFrame(0.01);
    // With Multiline set, Return adds a line instead of ending the editing. Six lines are more
    // than 50 units hold, so the text has to shift to keep the caret in view.
    for (int i = 0; i < 5; ++i) Input::Key(KeyCode::Return);
    App::RunFrame(0.01);
    const Rect box = field->Object().Rectangle()->ScreenBox();
    // Corner 0 is a lower one and corner 1 an upper one. With the caret on the last line the lower
    // edge is at risk, and with the caret at the start the upper one.
    EXPECT_GE(field->CaretCorners()->at(0).Y, box.Y - 0.1f);
    field->SetCaret(0);
    App::RunFrame(0.01);
    EXPECT_LE(field->CaretCorners()->at(1).Y, box.Y + box.Height + 0.1f);
}

TEST_F(InputFieldTest, TheBackKeyEndsTheEditingAndNothingElse) {
    auto field = MakeField();
    field->Focus();
    Input::Key(KeyCode::Escape);
    App::RunFrame(0.01);
    EXPECT_FALSE(field->IsFocused());
    // The field uses the key up, so whatever else asks for the back key in this frame finds
    // nothing.
    EXPECT_FALSE(Input::IsBackPressed());
}

TEST_F(InputFieldTest, APressElsewhereEndsTheEditing) {
    MakeField()->Focus();
    EXPECT_TRUE(InputField::Focused());
    Make<Toggle>("other", {500, 0, 50, 50});
    // The field ends at x = 300, so this point lies on the toggle alone. A tap needs two frames,
    // one for the press and one for the release.
    Input::Tap({520, 20});
    App::RunFrames(2);
    EXPECT_FALSE(InputField::Focused());
}
