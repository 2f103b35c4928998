// Small parts for texts: they type a text out, fit it into its room, move it when it is too long, or tell that a list
// is empty.
#include "ui/framework/SmallPartsFixture.h"

#include "engine/ui/CanvasGroup.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Text.h"
#include "ui/framework/widgets/AlarmTextRolling.h"
#include "ui/framework/widgets/EmptyNote.h"
#include "ui/framework/widgets/InputFieldCheck.h"
#include "ui/framework/widgets/TextFontChangeScript.h"
#include "ui/framework/widgets/TypeWriterEffect.h"

using TextPartsTest = SmallPartsFixture;

// Puts single text components on small screens and watches the label while frames pass. Lay makes
// the objects, the test sets a text or calls the component, and Pass gives it time to type, roll
// or fade. Here the texts of each frame are collected, because one with a half-written coloured
// part lasts about six frames and a look at the end would miss it.
TEST_F(TextPartsTest, LettersComeOneByOneAndTagsAsAWhole) {
    const Ref<Text> label = Lay("  text\n")->GetComponentInChildren<Text>();
    const Ref<TypeWriterEffect> letters = TypeWriterEffect::On(label);
    letters->fDelay = 0.1f;
    letters->ShowTyping("가<color=#FF0000>나다</color>라");
    std::set<std::string> seen;
    for (int i = 0; i < 40 * 6 && letters->IsWriting(); ++i) {
        App::RunFrames(1);
        seen.insert(label->GetText());
        EXPECT_EQ(label->PlainText().find('<'), std::string::npos) << label->GetText();
    }
    EXPECT_TRUE(seen.contains("가<color=#FF0000>나</color>"));
    EXPECT_EQ(label->PlainText(), "가나다라");
    EXPECT_FALSE(letters->Complete());

    letters->ShowTyping("천천히 나타나는 긴 글");
    // At 0.1 s a letter, about two of twelve have come by now. Complete then writes the rest at
    // once and returns true, while above it returned false with nothing left to write.
    Pass(0.2f);
    EXPECT_LT(label->PlainText().size(), std::string("천천히 나타나는 긴 글").size());
    EXPECT_TRUE(letters->Complete());
    EXPECT_EQ(label->GetText(), "천천히 나타나는 긴 글");
}

TEST_F(TextPartsTest, AnEntryEndsByTheRoomItTakes) {
    const Ref<InputField> field =
        Lay("  input size=600,60 with=InputFieldCheck iLimitByte=5\n")->GetComponentInChildren<InputField>();
    // The limit of 5 counts room and not letters. With 2 for a Hangul letter, "abcd" uses 4, so 가
    // is still taken and brings it to 6, and 나 is dropped.
    static constexpr std::pair<const char*, const char*> entries[] = {
        {"abcdefg", "abcde"}, {"가나다라", "가나다"}, {"abcd가나", "abcd가"}, {"abc", "abc"}, {"a😀b😀c", "a😀"}};
    for (const auto& [typed, taken] : entries) {
        // Emptied in between, so that each entry is cut by itself and a result can't be left over
        // from the one before.
        field->SetText("");
        field->SetText(typed);
        EXPECT_EQ(field->GetText(), taken);
    }
}

TEST_F(TextPartsTest, OnlyLinesThatAreTooLongRun) {
    const Ref<SceneObject> place = &Lay("  box size=300,40 with=Mask,AlarmTextRolling\n    text fill=0 font=24\n")
                                        ->GetComponentInChildren<AlarmTextRolling>()
                                        ->Object();
    const Ref<AlarmTextRolling> rolling = place->GetComponent<AlarmTextRolling>();
    const Ref<Text> label = place->GetComponentInChildren<Text>();
    label->SetText("짧은 소식");
    // The long text below rolls within half a second, so 3 s would be plenty for a short one to
    // start by mistake.
    Pass(3);
    EXPECT_FALSE(rolling->IsRolling());
    label->SetText("오늘 저녁 달내골 장터에서 잔치가 열리니 모두 와서 먹고 마시고 즐기시기 바랍니다");
    Pass(0.5f);
    EXPECT_TRUE(rolling->IsRolling());
    const float start = label->Rectangle().AnchoredPosition().X;
    Pass(2);
    EXPECT_LT(label->Rectangle().AnchoredPosition().X, start - 40);
    EXPECT_FALSE(rolling->WasRead());
    Pass(20);
    EXPECT_TRUE(rolling->WasRead());
    // At any time a part of the text can be read, and its two copies never overlap.
    for (int i = 0; i < 60; ++i) {
        Pass(0.5f);
        const List<Ref<Text>> both = place->GetComponentsInChildren<Text>();
        ASSERT_EQ(both.Count(), 2);
        const float first = both[0]->Rectangle().AnchoredPosition().X,
                    second = both[1]->Rectangle().AnchoredPosition().X;
        // The checks don't ask which label is the copy: the distance must be at least one text
        // width, and the one further left must start before 200 in a box 300 wide.
        EXPECT_GE(std::abs(first - second), label->PreferredWidth());
        EXPECT_LT(std::min(first, second), 200);
    }
    label->SetText("끝");
    // Six frames are enough to notice the short text, stop and remove the copy.
    Pass(0.1f);
    EXPECT_FALSE(rolling->IsRolling());
    EXPECT_EQ(place->GetComponentsInChildren<Text>().Count(), 1);
}

TEST_F(TextPartsTest, AnEmptyListSaysSo) {
    const Ref<SceneObject> made = Lay("  scroll size=300,200\n    box name=Row height=40\n"
                                      "  text with=EmptyNote text=\"없습니다\"\n");
    const Ref<CanvasGroup> note = made->GetComponentInChildren<EmptyNote>()->GetComponent<CanvasGroup>();
    // A second lets the note settle in either state, so the exact 0 and 1 can be compared without
    // a tolerance.
    Pass(1);
    EXPECT_EQ(note->Alpha(), 0);
    made->FindBelow("Row")->SetActive(false);
    Pass(1);
    EXPECT_EQ(note->Alpha(), 1);
}

TEST_F(TextPartsTest, LabelsGetAnotherFontAloneOrWithThoseBelow) {
    const Ref<SceneObject> made = Lay("  box with=TextFontChangeScript,FontReplaceTool _ChangeFont=Heading "
                                      "Replacefont=Plain\n    text text=\"가\"\n");
    const Ref<TextFontChangeScript> script = made->GetComponentInChildren<TextFontChangeScript>();
    const Ref<Text> below = made->GetComponentInChildren<Text>();
    // The script sits on the box, which has no text of its own. Without _ChildChange the label
    // below keeps its font; with it the label turns to Heading.
    script->FontChange();
    EXPECT_FALSE(below->Style().Heading);
    script->_ChildChange = true;
    script->FontChange();
    EXPECT_TRUE(below->Style().Heading);
    // FontReplaceTool reaches the label below without such a switch and sets it back to Plain.
    script->GetComponent<FontReplaceTool>()->ChangeFont();
    EXPECT_FALSE(below->Style().Heading);
}
