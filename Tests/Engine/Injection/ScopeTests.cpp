#include <gtest/gtest.h>

#include <string>
#include <vector>

#include "Async/Waits.h"
#include "Core/Run.h"
#include "Injection/Scope.h"

namespace Engine {
namespace {

std::vector<std::string> said;

struct ISound {
  virtual ~ISound() = default;
  virtual std::string Name() const = 0;
};
struct Drum : Tracked, ISound {
  std::string Name() const override { return "drum"; }
};
struct Bell : Tracked, ISound, IInitializable, IDisposable {
  void Initialize() override { said.push_back("bell initialised"); }
  void Dispose() override { said.push_back("bell disposed"); }
  std::string Name() const override { return "bell"; }
};
struct Volume {
  int value = 0;
};
class Band : public Tracked,
             public IInitializable,
             public IStartable,
             public ITickable,
             public IDisposable,
             public FinishesItsFlows {
 public:
  Band(ISound& lead, const All<ISound>& all, const Volume& volume, float tempo, Volume* missing)
      : lead_(lead), count_(all.size()) {
    said.push_back("band " + std::to_string(volume.value) + " " + std::to_string(int(tempo)) +
                   (missing ? "" : " none"));
  }
  void Initialize() override { said.push_back("band initialised"); }
  void Start() override { said.push_back("band starts " + lead_.Name() + " of " + std::to_string(count_)); }
  void Tick() override { said.push_back("tick"); }
  void Dispose() override { said.push_back("band disposed"); }
  Task<> Play() {
    co_await NextFrame();
    said.push_back("played " + lead_.Name());
  }

 private:
  ISound& lead_;
  std::size_t count_;
};

class ScopeTest : public testing::Test {
 protected:
  void SetUp() override { said.clear(); }
  Engine::Run run_;
};

TEST_F(ScopeTest, GivesServicesWhatTheirConstructorsAskFor) {
  Scope::Builder app;
  app.Register<Drum>().As<ISound>();
  const auto parent = app.Build();

  Scope::Builder scene;
  const Volume volume{7};
  scene.Register<Band>().With(120.0f).With(Volume{3}).With<Volume*>(nullptr);
  scene.RegisterInstance(volume);
  scene.Register<Bell>().As<ISound>();
  const auto scope = scene.Build(parent.get());
  scope->Tick();
  scope->Dispose();

  EXPECT_EQ(said,
            (std::vector<std::string>{"band 3 120 none", "band initialised", "bell initialised",
                                      "band starts bell of 2", "tick", "band disposed", "bell disposed"}));
}

TEST_F(ScopeTest, FreesServicesOnlyWhenTheirFlowsHaveEnded) {
  Scope::Builder builder;
  builder.Register<Drum>().As<ISound>();
  builder.Register<Band>().With(1.0f);
  builder.Register<Volume>();
  auto scope = builder.Build();
  const Ref<Band> band = scope->Resolve<Band>();
  band->Play().Forget();
  scope.reset();
  EXPECT_FALSE(band);
  FrameLoop::Current().Step(0.02);
  EXPECT_EQ(said.back(), "played drum");
}

TEST_F(ScopeTest, NamesWhatIsMissing) {
  const auto scope = Scope::Builder().Build();
  try {
    scope->Resolve<Drum>();
    FAIL();
  } catch (const Failure& failure) {
    EXPECT_NE(std::string(failure.what()).find("Drum is needed"), std::string::npos);
  }
}

}  // namespace
}  // namespace Engine
