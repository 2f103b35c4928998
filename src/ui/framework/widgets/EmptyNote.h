// Shows a text while a list is empty. The text follows the list, or a plain column of rows, in the layout:
//
//     scroll ...
//     text with=EmptyNote text="받은 우편이 없습니다."
#pragma once

#include "engine/Component.h"

class CanvasGroup;

class EmptyNote : public Component {
protected:
    void Created() override;
    void Enabled() override;
    void Step() override;

private:
    bool HasRows() const;
    void Wait(); // hides the text, and waits for rows from now on

    Ref<CanvasGroup> shown;
    float waits = 0; // seconds left to wait, as rows may still be loading
};
