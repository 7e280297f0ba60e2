#include "App/Onboarding/Layout/OnboardingLayout.h"

namespace App::Onboarding {

const OnboardingLayout PhoneLayout{
    .scaler = {{1080, 1920}, 0},
    .scenery = {5640, 2600},
    .welcome = {.title = {0, 1440},
                .titleSize = {960, 300},
                .fontSize = 124,
                .friends = {0, 700},
                .friendsScale = 0.92f,
                .button = 250},
    .card = {1000, 1640},
    .titleHeight = 190,
    .ages = {.columns = 3, .size = 264, .spacing = 40, .at = {0, 0}},
    .topics = {.columns = 3, .size = 264, .spacing = 28, .at = {0, -10}},
    .hasRoomForVexi = false,
    .bellScale = 1.15f,
};

const OnboardingLayout TabletLayout{
    .scaler = {{1920, 1080}, 1},
    .scenery = {2600, 1200},
    .welcome = {.title = {0, 890},
                .titleSize = {1300, 130},
                .fontSize = 100,
                .friends = {0, 330},
                .friendsScale = 0.9f,
                .button = 70},
    .card = {1360, 960},
    .titleHeight = 110,
    .ages = {.columns = 3, .size = 168, .spacing = 20, .at = {250, 10}},
    .topics = {.columns = 6, .size = 202, .spacing = 16, .at = {0, 10}},
    .hasRoomForVexi = true,
    .bellScale = 0.84f,
};

}  // namespace App::Onboarding
