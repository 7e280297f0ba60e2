#include <gtest/gtest.h>

#include "Workshop/Brushes/TextureMaskUtil.h"

namespace Workshop {
namespace {

using namespace Engine;

TEST(TextureMaskUtilTests, WhatIsDarkInTheChosenChannelIsCleared) {
  Image mask(2, 1);
  mask.bytes = {127, 128, 0, 255, 128, 127, 0, 255};
  const struct {
    int channel;
    Bytes left, right;
  } cases[]{{0, {0, 0}, {9, 9}}, {1, {9, 9}, {0, 0}}, {3, {9, 9}, {9, 9}}, {4, {0, 0}, {0, 0}}};
  for (const auto& one : cases) {
    Image picture(4, 1, 3);
    picture.bytes.assign(12, 9);
    TextureMaskUtil::ApplyMask(picture, mask, one.channel);
    EXPECT_EQ((Bytes{picture.bytes[0], picture.bytes[5]}), one.left) << one.channel;
    EXPECT_EQ((Bytes{picture.bytes[6], picture.bytes[11]}), one.right) << one.channel;
  }
}

}  // namespace
}  // namespace Workshop
