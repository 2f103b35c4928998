// Names that are too long for their row move through it.
#include "engine/ui/Mask.h"
#include "engine/ui/ShowPart.h"
#include "ui/WindowFixture.h"
#include "ui/framework/widgets/MovingString.h"
#include "ui/framework/widgets/Scrolling_Text.h"

class MovingTextsTest : public WindowFixture {
protected:
    // A row whose name has room for about five letters.
    Ref<SceneObject> Row(const std::string& name) {
        Templates::SetLayout("MovingRow", "MovingRow size=400,50\n"
                                          "  box name=Box anchor=left size=120,40 with=Mask\n"
                                          "    text fill=0 font=24 best text=\"" +
                                              name + "\"\n");
        return Templates::Make("MovingRow", canvas);
    }
    static Ref<Text> Name(const Ref<SceneObject>& row) { return row->GetComponentInChildren<Text>(true); }
    static float X(const Ref<Text>& label) { return label->Rectangle().AnchoredPosition().X; }
};

TEST_F(MovingTextsTest, TheChosenRowShowsItsWholeName) {
    const Ref<SceneObject> first = Row("십이지패 소환 두루마리"), second = Row("신령한 수호의 부적 꾸러미"),
                           third = Row("삿갓");
    manager->ShowWholeName(first);
    const float begin = X(Name(first));
    EXPECT_GT(begin, 0);
    EXPECT_FALSE(Name(first)->Style().BestFit);
    Pass(1);
    EXPECT_NEAR(X(Name(first)), begin - 30, 2);
    manager->ShowWholeName(first); // as when its list was filled anew: the name moves on from there
    EXPECT_NEAR(X(Name(first)), begin - 30, 2);

    manager->ShowWholeName(second);
    EXPECT_EQ(X(Name(first)), 0);
    EXPECT_TRUE(Name(first)->Style().BestFit);
    EXPECT_GT(X(Name(second)), 0);
    manager->ShowWholeName(third); // this name fits into its row
    EXPECT_EQ(X(Name(second)), 0);
    EXPECT_EQ(X(Name(third)), 0);

    manager->ShowWholeName(first);
    SceneObject::Destroy(first);
    Pass(0.1f);
    manager->Select_ScrollingText(nullptr, 0);
    for (const LogEntry& entry : Logged) EXPECT_NE(entry.Kind, LogKind::Exception) << entry.Text;
}

TEST_F(MovingTextsTest, AMarqueeRunsThroughItsBoxAndRests) {
    Templates::SetLayout("Marquee", "Marquee size=400,50\n"
                                    "  box anchor=left size=200,40 with=Mask,MovingString\n"
                                    "    text anchor=left at=0,0 size=200,40 font=24 wrap=false text=\"삿갓\"\n");
    const Ref<SceneObject> made = Templates::Make("Marquee", canvas);
    const Ref<Text> label = Name(made);
    Pass(5);
    EXPECT_EQ(X(label), 0); // a short name doesn't move
    label->SetText("+12 신령한 수호의 부적 꾸러미");
    const float width = label->PreferredWidth();
    Pass(2);
    EXPECT_EQ(X(label), 0) << "its beginning is read for three seconds";
    constexpr float Speed = 60, Box = 200; // Speed: units in a second
    const float restsAt = Box / 3, out = width, in = Box - restsAt;
    Pass(1 + (out + in) / Speed + 1); // out at the left, in again from the right, and a moment at rest
    EXPECT_NEAR(X(label), restsAt, 3);
    label->SetText("삿갓");
    Pass(0.1f);
    EXPECT_EQ(X(label), 0);
}
