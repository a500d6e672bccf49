# A letter for the windmill.
cast ren 101 レン | Ren
cast hina 102 ヒナ | Hina
bg 1
music 10102
fade in 0.6
enter ren -150
ren: 風車あてに一通。ふちが、ぬれている。 | One letter for the windmill. Its edge is wet.
enter hina 150
hina: 今日は雨じゃないよ。雨は先週、どこかに落ちたから。 | It isn't raining today. The rain fell down somewhere last week.
ren: じゃあ、この水たまりは？ | Then what about this puddle?
: 水たまりが、こちらを見た。 | The puddle looked at them.
hina: ……ついてくるね。 | It's following us.
ren: 配達は、走れば間に合う。 | A delivery is never late if you run.
fade out 0.6
