# The first day at work. Ren has left early, and not in the direction of the post.
bg hills
music calm
enter hina at=180 time=0 &
fade in
: 四風郵便、初出勤の朝。 | The first morning at the Four Winds Post.
sound steps
enter ren at=-560 time=0
move ren at=-180 time=0.45
ren glad: おはよう、ヒナ！\n今日から、おれも配達員だ！ | Morning, Hina! As of today, I'm a courier too!
hina closed: おはよう、レン。<wait=0.3>\n郵便局は、その水たまりの向こうだよ。 | Morning, Ren.<wait=0.3> The post office is on the other side of that puddle.
sound splash pitch=0.8
effect splash at=0,0.2,-0.5 scale=1.4
face ren startled
hina startled: ……いま、立ち上がったけど。 | …Which has just stood up.
fade out
