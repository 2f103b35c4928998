// The clan's mark.
#include "ui/clans/ClanFixture.h"

#include "engine/Files.h"
#include "engine/Http.h"
#include "engine/ui/ShowPart.h"
#include "net/DEFINE_URL.h"
#include "ui/clans/Control_MunpaMark.h"
#include "ui/clans/Control_MunpaMarkChange.h"
#include "ui/clans/MunpaManagementCon.h"

// Drives the window in which a clan's leader changes the mark, and checks what reaches the server.
// The confirm button serves several steps, so the tests clear the sent messages just before the
// press that should send something. A composed mark or a ready one ends in a request with four
// numbers. An own picture is uploaded over HTTP first, and its new name then comes back with the
// clan's information.
class ClanMarksTest : public ClanFixture {
protected:
    // Expects a request for this mark: a symbol and a border, each with its colour.
    void ExpectMark(int symbol, int colour, int border, int borderColour) {
        const auto asked = Sent<CP_MUNPA_SYMBOL_CHANGE>();
        EXPECT_EQ(std::pair(int{asked._i32SymbolIndex}, int{asked._i32Color}), std::pair(symbol, colour));
        EXPECT_EQ(std::pair(int{asked._i32borderIndex}, int{asked._i32borderColor}), std::pair(border, borderColour));
    }
};

TEST_F(ClanMarksTest, MarksAreChosenInSteps) {
    UICon_Munpa& window = OpenAs(Rank::Master);
    window.ClickMainTab(UICon_Munpa::Management);
    Control_MunpaMarkChange& mark = *window.MunpaManageCon->control_MunpaMark;
    mark.Open();
    EXPECT_FALSE(IsShown(mark.Text_Confirm[1])) << "the button only leads on";
    // Symbols and borders are passed by their number, but the colours by their place in the list:
    // place 4 is sent as colour 5.
    mark.ClickInnerMark(3);
    mark.List_Colors[4]->ClickColor();
    mark.ClickConfirm();
    mark.ClickOutlineMark(2);
    mark.ClickConfirm();
    // Were this press still taken, the border's colour would be sent as 2 instead of 1.
    mark.List_Colors[1]->ClickColor(); // too late: the mark is confirmed
    Sent().Clear();
    EXPECT_TRUE(IsShown(mark.Text_Confirm[1]));
    mark.ClickConfirm();
    ExpectMark(3, 5, 2, 1); // the fifth colour for the symbol; the border has the first one, as none was chosen

    mark.Open();
    mark.ClickReadyMarks();
    Control_MunpaMark& ready = *mark.control_ReadyMarks;
    ready.list_ListItem_Munpa_Mark[2]->ClickMark();
    Sent().Clear();
    ready.ClickConfirm();
    // A ready mark is only sent after a question. Declining closes the list as well, which is why
    // it is opened again below.
    Decline();
    EXPECT_TRUE(Sent().Empty());
    EXPECT_FALSE(IsShown(mark.control_ReadyMarks));
    mark.ClickReadyMarks();
    ready.list_ListItem_Munpa_Mark[2]->ClickMark();
    ready.ClickConfirm();
    Agree();
    ExpectMark(3, 6, 3, 3); // as the third row of Harvolen_MunpaMarkInfo has it
}

TEST_F(ClanMarksTest, AnOwnPictureShowsAsSoonAsItIsTaken) {
    const char* picture = "scripts/drive/mark.png";
    DEFINE_URL::munpa_upload_url = DEFINE_URL::munpa_download_url = "http://marks";
    std::string uploaded;
    // Plays the server for both directions: a post is the upload, whose picture is kept for the
    // comparison below, and any other call is a download that gets the same picture back.
    Http::StandIn = [&](const HttpCall& call) {
        if (call.IsPost) uploaded = call.Field("imgfile");
        return HttpAnswer{200, call.IsPost ? R"({"success": true})" : Files::Read(picture).value_or(""), ""};
    };
    UICon_Munpa& window = OpenAs(Rank::Master);
    window.ClickMainTab(UICon_Munpa::Management);
    window.MunpaManageCon->ClickChangeMark();
    Control_MunpaMarkChange& mark = *window.MunpaManageCon->control_MunpaMark;
    mark.CustomAvailableResult();
    mark.PictureChosen(picture);
    mark.ClickConfirm();
    Sent().Clear();
    mark.ClickConfirm();
    // The request for the clan's information follows the upload's answer, which needs some frames
    // to be handled.
    App::RunFrames(5);
    // An empty optional equals no string, so a picture that can't be read fails here instead of
    // matching an empty upload.
    EXPECT_EQ(uploaded, Files::Read(picture));
    ExpectSent<CP_Munpa_Info>();
    SP_Munpa_Info info;
    // The name from the server becomes part of the sprite's name: "mark7" gives
    // "MunpaCustom_mark7".
    info.iMunpaMark._wMunpaCustum = "mark7";
    Arrives(info);
    App::RunFrames(5);
    EXPECT_EQ(window.MunpaManageCon->Img_MunpaMark->SpriteName(), "MunpaCustom_mark7");
}
