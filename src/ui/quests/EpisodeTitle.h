// The card that names a new chapter of the story.
#pragma once

#include "engine/Component.h"

class Skeleton;
class Text;

class EpisodeTitle : public Component {
public:
    void Show(const std::string& title);

    Ref<Skeleton> _Image_EpisodeTitle;
    Ref<Text> _Text_EpisodeTitle;

    EpisodeTitle() : Component(Steps::None) {}
};
