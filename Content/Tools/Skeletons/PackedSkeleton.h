#pragma once

#include <nlohmann/json_fwd.hpp>
#include <string>
#include <vector>

struct Matrix {
  double a = 1, b = 0, c = 0, d = 1, x = 0, y = 0;

  Matrix operator*(const Matrix& inner) const;
  Matrix Inverse() const;
  void Apply(double& px, double& py) const;
};

struct BonePose {
  double rotation = 0, x = 0, y = 0, scaleX = 1, scaleY = 1, shearX = 0, shearY = 0;

  Matrix Local() const;
};

struct DrawnPart {
  std::string region;
  int bone = 0;
  Matrix place;  // within the bone, for a picture from (-0.5,-0.5) to (0.5,0.5)
  double colour[4] = {1, 1, 1, 1};
};

// A packed skeleton, read back for previews and for what is reckoned from its movement.
class PackedSkeleton {
 public:
  explicit PackedSkeleton(const nlohmann::ordered_json& json);

  int BoneCount() const { return static_cast<int>(parents_.size()); }
  int Parent(int bone) const { return parents_[bone]; }
  int FindBone(const std::string& name) const;
  const std::string& NameOf(int bone) const { return names_[bone]; }
  double Duration(const std::string& animation) const;
  std::vector<BonePose> Pose(const std::string& animation, double time) const;
  std::vector<Matrix> World(const std::vector<BonePose>& pose) const;
  std::vector<DrawnPart> Parts(const std::string& animation, double time) const;

 private:
  const nlohmann::ordered_json& json_;
  std::vector<std::string> names_;
  std::vector<int> parents_;
  std::vector<BonePose> setup_;
};
