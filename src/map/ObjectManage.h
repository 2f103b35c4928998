// Shows of the map's objects what lies around the own character.
#pragma once

class ObjectManage {
public:
    void CheckUpdate();
};
