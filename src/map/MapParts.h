// Makes the objects that show effects, sounds and scenery in the field. They are made once, together with GameMain.
#pragma once

class GameMain;

class MapParts {
public:
    // Call it after the field camera is made; otherwise there are no effects that cover the whole picture.
    static void Make(GameMain& game);
};
