// Another name for the character.
#include "ui/items/ItemsFixture.h"

#include "engine/ui/InputField.h"
#include "protocol/World.h"
#include "protocol/enums/PeopleActions.h"
#include "ui/character/UICon_NameChange.h"

// Plays both sides of a renaming: the window asks for a check, a made-up answer from the server
// arrives, and the question to the player must follow. The steps share one kind of packet and
// differ in iResult.
class NameChangeTest : public ItemsFixture {};

TEST_F(NameChangeTest, TheServerChecksBeforeThePlayerConfirms) {
    const auto window = Open<UICon_NameChange>(enum_UICon::UICon_NameChange);
    window->Open(77);
    App::RunFrames(3);
    window->ConfirmButtonClick();
    EXPECT_TRUE(Sent().Empty()) << "there is no name yet";
    window->NameField->SetText("새이름");
    window->ConfirmButtonClick();
    auto request = Sent<CP_ChangeName>();
    EXPECT_EQ(request.iResult, Renaming::Check);
    EXPECT_EQ(request.i64ItemUnique, 77u);

    SP_ChangeName answer;
    answer.m_strChangeName = "새이름";
    Arrives(answer);
    App::RunFrames(5);
    // Searches everything below the manager, so it doesn't matter which window shows the question.
    const auto labels = manager->Object().GetComponentsInChildren<Text>(false);
    EXPECT_TRUE(std::any_of(labels.begin(), labels.end(), [](const Ref<Text>& label) {
        return label->GetText() == "캐릭터명을 “새이름”(으)로 변경하시겠습니까?";
    }));
    // Cancelling is sent directly here, without a press on a button.
    Game().networkMain->SendNameChange(77, "새이름", Renaming::Cancel);
    request = Sent<CP_ChangeName>();
    EXPECT_EQ(request.iResult, Renaming::Cancel);
}
